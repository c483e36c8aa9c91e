layout(location = 0) in vec3 Position;
uniform mat4 Model;

void main() {
    gl_Position = ShadowMatrix * (Model * vec4(Position, 1.0));
}
