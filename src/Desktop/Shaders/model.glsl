// What the GPU gets of a model, and what follows from it for every shader.

layout(location = 0) in vec3 position;
layout(location = 1) in vec4 normal;
layout(location = 2) in vec4 colour;
layout(location = 3) in vec4 material;      // share of the paint, own light, light from the sky, gloss

// The same for all vertices of one instance. Each row of the pose gives one coordinate.
layout(location = 4) in vec4 rowX;
layout(location = 5) in vec4 rowY;
layout(location = 6) in vec4 rowZ;
layout(location = 7) in vec4 ownPaint;
layout(location = 8) in vec4 tint;
layout(location = 9) in vec4 flash;

uniform mat4 sunProjection;

vec3 pointInScene() {
    vec4 point = vec4(position, 1.0);
    return vec3(dot(point, rowX), dot(point, rowY), dot(point, rowZ));
}

vec3 normalInScene() {
    return normalize(vec3(dot(normal.xyz, rowX.xyz), dot(normal.xyz, rowY.xyz), dot(normal.xyz, rowZ.xyz)));
}

// Feet are darker than their paint and heads are lighter, so that a crowd stays readable.
// What glows is spared some of that: loot and pads lie on the floor and must catch the eye.
vec3 albedoAt(float height) {
    vec3 paint = colour.rgb * mix(vec3(1.0), ownPaint.rgb, material.x) * (tint.rgb / tint.a);
    vec3 albedo = paint * (paint * mix(0.62, 1.22, clamp(height * 0.72 + material.y * 0.55, 0.0, 1.0)));
    return albedo * (1.0 - flash.a * 0.8) + flash.rgb * vec3(0.8, 0.76, 0.7);
}

float skyLightAt(float height) {
    return material.z * mix(0.62, 1.0, clamp(height * 1.5 + 0.1, 0.0, 1.0));
}

// The shadow map is read a little in front of the surface, or the surface would shade itself.
vec3 mapPointBefore(vec3 point, vec3 facing) {
    return (vec4(point + facing * 0.035, 1.0) * sunProjection).xyz * 0.5 + 0.5;
}
