// Draws the light that a lamp throws on the ground, seen from above.
layout(location = 0) in vec4 Corner; // x, z; then the place in the pool, -1 to 1
layout(location = 1) in vec4 Tint;   // a: 1 for a beam

out vec2 InPool;
out vec2 InMap;
out vec4 Color;

void main() {
    InPool = Corner.zw;
    Color = Tint;
    vec2 place = lampPlace(vec3(Corner.x, 0.0, Corner.y));
    InMap = place;
    gl_Position = vec4(place * 2.0 - 1.0, 0.0, 1.0);
}
