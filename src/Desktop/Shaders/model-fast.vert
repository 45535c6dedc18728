#version 330
#include "room.glsl"
#include "model.glsl"

// For slow machines: all light per corner. Nothing lies in the shadow here, so the sun is a little weaker.
const float SUN_SHARE = 0.87;

out vec4 light;

void main() {
    vec3 point = pointInRoom();
    vec3 facing = normalInRoom();
    vec3 albedo = albedoAt(point.y);

    vec3 fromSky = mix(bounceLight, skyLight, facing.y * 0.5 + 0.5) * skyLightAt(point.y);
    vec3 fromSun = sunLight * SUN_SHARE * smoothstep(-0.12, 0.85, dot(facing, toSun));
    vec3 lit = mix(albedo * (fromSky + fromSun), albedo * 1.25, material.y);

    light = vec4(sqrt(mix(lit, fogLight, darknessAt(point))), 1.0) * tint.a;
    gl_Position = vec4(point, 1.0) * viewProjection;
}
