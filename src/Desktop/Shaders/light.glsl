// For fragment shaders only: whether a pixel lies in shadow, and where it is in the picture.

uniform sampler2DShadow shadowMap;
uniform float shadowBlur;
uniform vec4 picture;           // the middle of the picture in pixels, then one pixel as a share of its size

// Asks the shadow map how much sun reaches a point. Each sample is already the mean of four pixels, and
// four samples make a soft edge. Further apart they would show as steps: for softer shadows make the map smaller.
float sunAt(vec3 mapPoint) {
#if defined(SOFT_SHADOWS)
    float b = shadowBlur;
    return 0.25 * (
        texture(shadowMap, mapPoint + vec3(-b, -b, 0.0)) +
        texture(shadowMap, mapPoint + vec3(b, -b, 0.0)) +
        texture(shadowMap, mapPoint + vec3(-b, b, 0.0)) +
        texture(shadowMap, mapPoint + vec3(b, b, 0.0)));
#elif defined(SHADOWS)
    return texture(shadowMap, mapPoint);
#else
    return 1.0;
#endif
}

vec2 pixelFromMiddle() {
    return (gl_FragCoord.xy - picture.xy) * picture.zw;
}
