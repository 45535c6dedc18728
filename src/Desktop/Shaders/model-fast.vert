#version 330
#include "scene.glsl"
#include "model.glsl"
#include "surface.glsl"

// For slow machines: all lighting is per vertex. A pixel only asks whether it lies in the shadow.
out vec4 inSun;
#ifdef SHADOWS
out vec3 inShadow;
out vec3 mapPoint;
#endif

void main() {
    vec3 point = pointInScene();
    vec3 facing = normalInScene();
    Surface surface = Surface(facing, albedoAt(point.y), skyLightAt(point.y), material.w - material.y);
    float darkness = darknessAt(point);

    gl_Position = vec4(point, 1.0) * viewProjection;
    vec2 fromMiddle = clamp(gl_Position.xy / gl_Position.w, -1.2, 1.2) * 0.5;

#ifdef SHADOWS
    inSun = finish(lightOn(surface, 1.0), darkness, fromMiddle) * tint.a;
    inShadow = finish(lightOn(surface, 0.0), darkness, fromMiddle).rgb * tint.a;
    mapPoint = mapPointBefore(point, facing);
#else
    // Without shadows the sun is a little weaker.
    inSun = finish(lightOn(surface, 0.87), darkness, fromMiddle) * tint.a;
#endif
}
