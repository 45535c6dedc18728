// The light of the room, per pixel. Colours are squared on their way in and get their square root on their way out,
// so that light adds up as it does in a room and not as it does on a screen.

uniform sampler2DShadow shadowMap;
uniform float shadowBlur;
uniform vec4 picture;           // the middle of the picture in pixels, then one pixel as a share of its size

// Asks the shadow map how much sun reaches a point. Each reading is already the mean of four pixels, and
// four readings make a soft edge. Further apart they would show as steps: for softer shadows make the map smaller.
float sunAt(vec3 mapPoint) {
#ifdef SHADOWS
    float b = shadowBlur;
    return 0.25 * (
        texture(shadowMap, mapPoint + vec3(-b, -b, 0.0)) +
        texture(shadowMap, mapPoint + vec3(b, -b, 0.0)) +
        texture(shadowMap, mapPoint + vec3(-b, b, 0.0)) +
        texture(shadowMap, mapPoint + vec3(b, b, 0.0)));
#else
    return 1.0;
#endif
}

// Mixes in the fog, and a little shade towards the corners of the picture.
vec4 finish(vec3 light, float darkness) {
    vec2 fromMiddle = (gl_FragCoord.xy - picture.xy) * picture.zw;
    float corners = 1.0 - dot(fromMiddle, fromMiddle) * 0.42;
    return vec4(sqrt(mix(light, fogLight, darkness) * corners), 1.0);
}
