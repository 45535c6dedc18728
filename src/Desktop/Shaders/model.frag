#version 330
#include "scene.glsl"
#include "light.glsl"
#include "surface.glsl"

in vec4 normalAndDarkness;
in vec4 albedoAndSkyLight;
in vec4 mapPointAndShine;
in float opacity;
out vec4 pixel;

void main() {
    Surface surface = Surface(
        normalize(normalAndDarkness.xyz), albedoAndSkyLight.rgb, albedoAndSkyLight.w, mapPointAndShine.w);

    // One sample of the shadow map is enough on small round things.
    float sun = texture(shadowMap, mapPointAndShine.xyz);
    pixel = finish(lightOn(surface, sun), normalAndDarkness.w, pixelFromMiddle()) * opacity;
}
