#version 330
#include "room.glsl"
#include "model.glsl"

uniform mat4 sunProjection;

// Three vectors and no more: when the card is software, each number costs time for every triangle.
out vec4 normalAndDarkness;
out vec4 albedoAndSkyLight;
out vec4 mapPointAndShine;      // shine is gloss above zero and own light below
#ifdef SEE_THROUGH
out float opacity;
#endif

void main() {
    vec3 point = pointInRoom();
    vec3 facing = normalInRoom();

    // The shadow map is read a little in front of the surface, or the surface would shade itself.
    vec4 mapPoint = vec4(point + facing * 0.035, 1.0) * sunProjection;

    normalAndDarkness = vec4(facing, darknessAt(point));
    albedoAndSkyLight = vec4(albedoAt(point.y), skyLightAt(point.y));
    mapPointAndShine = vec4(mapPoint.xyz * 0.5 + 0.5, material.w - material.y);
#ifdef SEE_THROUGH
    opacity = tint.a;
#endif
    gl_Position = vec4(point, 1.0) * viewProjection;
}
