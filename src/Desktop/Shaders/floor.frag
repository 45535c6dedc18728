#version 330
#include "scene.glsl"
#include "light.glsl"

uniform sampler2D pattern;
uniform vec2 patternsPerMetre;
uniform vec2 size;
uniform vec4 tintAndEdgeShade;

in vec4 groundAndOwnPlace;
in vec3 mapPoint;
out vec4 pixel;

const vec3 EDGE = vec3(0.08, 0.06, 0.23);

// Dark gathers along the walls: a narrow deep band and a wide faint one.
float edgeShade() {
    vec2 toEdge = size * 0.5 - abs(groundAndOwnPlace.zw);
    vec2 left = 0.53 + 0.33 * smoothstep(-0.1, 1.1, toEdge) + 0.14 * smoothstep(0.0, 2.6, toEdge);
    return (1.0 - left.x * left.y) * tintAndEdgeShade.w;
}

void main() {
    vec2 ground = groundAndOwnPlace.xy;
    vec3 paint = mix(texture(pattern, ground * patternsPerMetre).rgb * tintAndEdgeShade.rgb, EDGE, edgeShade());
    vec3 light = paint * paint * (skyLight + sunLight * 0.93 * sunAt(mapPoint));
    pixel = finish(light, darknessAt(vec3(ground.x, 0.0, ground.y)), pixelFromMiddle());
}
