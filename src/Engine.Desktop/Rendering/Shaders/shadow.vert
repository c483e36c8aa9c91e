layout(location = 0) in vec3 Position;
uniform mat4 ToCascade;

void main() {
    gl_Position = ToCascade * vec4(Position, 1.0);
}
