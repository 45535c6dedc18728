#version 330
#include "scene.glsl"

uniform mat4 sunProjection;
uniform mat4 pose;
uniform vec2 size;

out vec4 groundAndOwnPlace;     // x and z in the world, then from the middle of the floor
out vec3 mapPoint;

// Two triangles without a vertex buffer: the vertex index gives the position.
const vec2 CORNERS[6] = vec2[](
    vec2(0.0, 0.0), vec2(1.0, 1.0), vec2(1.0, 0.0),
    vec2(0.0, 0.0), vec2(1.0, 1.0), vec2(0.0, 1.0));

void main() {
    vec2 place = (CORNERS[gl_VertexID] - 0.5) * size;
    vec4 point = vec4(place.x, 0.0, place.y, 1.0) * pose;

    groundAndOwnPlace = vec4(point.xz, place);
    mapPoint = (point * sunProjection).xyz * 0.5 + 0.5;
    gl_Position = point * viewProjection;
}
