// One triangle that covers the picture, clockwise like all front faces.
out vec2 Place; // -1 to 1
void main() {
    Place = vec2(gl_VertexID == 2 ? 3.0 : -1.0, gl_VertexID == 1 ? 3.0 : -1.0);
    gl_Position = vec4(Place, 1.0, 1.0);
}
