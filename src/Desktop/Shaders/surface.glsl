// How a point of a model reacts to light, the same for a pixel and for a vertex.

// The lens is so long that one direction to the eye serves the whole picture.
uniform vec3 toEye;
uniform vec3 betweenSunAndEye;

struct Surface {
    vec3 normal;
    vec3 albedo;
    float openness;             // to the light of the sky
    float shine;                // gloss above zero and own light below
};

// The sixteenth power. Software draws pow() far more slowly than four products.
float sharpen(float value) {
    value *= value;
    value *= value;
    value *= value;
    return value * value;
}

vec3 lightOn(Surface surface, float sun) {
    vec3 normal = surface.normal;
    float gloss = max(surface.shine, 0.0);
    float glow = max(-surface.shine, 0.0);

    // The sun reaches a little around small round things.
    float facingSun = smoothstep(-0.12, 0.85, dot(normal, toSun));
    vec3 fromSky = mix(bounceLight, skyLight, normal.y * 0.5 + 0.5) * surface.openness;
    vec3 light = surface.albedo * (fromSky + sunLight * (facingSun * sun));

    // A cool rim sets bodies off from each other.
    float rim = 1.0 - max(dot(normal, toEye), 0.0);
    rim *= rim * rim;
    light += vec3(0.55, 0.68, 1.0) * (rim * (normal.y * 0.4 + 0.5) * 0.30 * surface.openness);

    float highlight = sharpen(max(dot(normal, betweenSunAndEye), 0.0));
    light += (surface.albedo * 0.5 + 0.5) * (highlight * sun * (0.05 + gloss * 0.9));

    vec3 own = surface.albedo * (0.92 + 0.42 * facingSun);
    return mix(light, own, glow);
}
