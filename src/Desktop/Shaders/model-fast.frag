#version 330

in vec4 inSun;
#ifdef SHADOWS
uniform sampler2DShadow shadowMap;
in vec3 inShadow;
in vec3 mapPoint;
#endif
out vec4 pixel;

void main() {
    pixel = inSun;
#ifdef SHADOWS
    pixel.rgb = mix(inShadow, inSun.rgb, texture(shadowMap, mapPoint));
#endif
}
