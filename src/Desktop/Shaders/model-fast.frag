#version 330

in vec4 light;
out vec4 pixel;

void main() {
    pixel = light;
}
