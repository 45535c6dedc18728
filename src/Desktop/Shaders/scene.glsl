// What every shader of the scene knows. Matrices come from System.Numerics as they are, so a point stands on their
// left.

uniform mat4 viewProjection;
uniform vec3 toSun;
uniform vec3 sunLight;
uniform vec3 skyLight;
uniform vec3 bounceLight;
uniform vec3 fogLight;
uniform vec4 clearing;          // x and z of the middle of the picture, radius without fog, strength of the fog

// How much of the fog lies over a point: none near the hero, almost all of it far away.
float darknessAt(vec3 point) {
    float distance = length((point.xz - clearing.xy) * vec2(1.0, 0.62));
    return smoothstep(clearing.z, clearing.z * 2.1, distance) * clearing.w;
}

// Mixes in the fog, and a little shade towards the corners of the picture. Colours are squared on their way in and
// get their square root here, so that light adds up in linear space.
vec4 finish(vec3 light, float darkness, vec2 fromMiddle) {
    float corners = 1.0 - dot(fromMiddle, fromMiddle) * 0.42;
    return vec4(sqrt(mix(light, fogLight, darkness) * corners), 1.0);
}
