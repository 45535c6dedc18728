#version 330
#include "scene.glsl"
#include "model.glsl"

out vec4 normalAndDarkness;
out vec4 albedoAndSkyLight;
out vec4 mapPointAndShine;
out float opacity;

void main() {
    vec3 point = pointInScene();
    vec3 facing = normalInScene();

    normalAndDarkness = vec4(facing, darknessAt(point));
    albedoAndSkyLight = vec4(albedoAt(point.y), skyLightAt(point.y));
    mapPointAndShine = vec4(mapPointBefore(point, facing), material.w - material.y);
    opacity = tint.a;
    gl_Position = vec4(point, 1.0) * viewProjection;
}
