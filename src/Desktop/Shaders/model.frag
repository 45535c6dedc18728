#version 330
#include "room.glsl"
#include "light.glsl"

// The lens is so long that one direction to the eye serves the whole picture.
uniform vec3 toEye;
uniform vec3 betweenSunAndEye;

in vec4 normalAndDarkness;
in vec4 albedoAndSkyLight;
in vec4 mapPointAndShine;
#ifdef SEE_THROUGH
in float opacity;
#endif
out vec4 pixel;

// The sixteenth power. Software draws pow() far more slowly than four products.
float sharpen(float value) {
    value *= value;
    value *= value;
    value *= value;
    return value * value;
}

void main() {
    vec3 normal = normalize(normalAndDarkness.xyz);
    vec3 albedo = albedoAndSkyLight.rgb;
    float openness = albedoAndSkyLight.w;
    float gloss = max(mapPointAndShine.w, 0.0);
    float glow = max(-mapPointAndShine.w, 0.0);

    // One reading of the shadow map is enough on small round things, and the sun reaches a little around them.
    float sun = texture(shadowMap, mapPointAndShine.xyz);
    float facingSun = smoothstep(-0.12, 0.85, dot(normal, toSun));
    vec3 fromSky = mix(bounceLight, skyLight, normal.y * 0.5 + 0.5) * openness;
    vec3 light = albedo * (fromSky + sunLight * (facingSun * sun));

    // A cool rim sets bodies off from each other.
    float rim = 1.0 - max(dot(normal, toEye), 0.0);
    rim *= rim * rim;
    light += vec3(0.55, 0.68, 1.0) * (rim * (normal.y * 0.4 + 0.5) * 0.30 * openness);

    float highlight = sharpen(max(dot(normal, betweenSunAndEye), 0.0));
    light += (albedo * 0.5 + 0.5) * (highlight * sun * (0.05 + gloss * 0.9));

    pixel = finish(mix(light, albedo * 1.25, glow), normalAndDarkness.w);
#ifdef SEE_THROUGH
    pixel *= opacity;
#endif
}
