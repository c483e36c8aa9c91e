// Draws the light that a lamp throws on the ground, seen from above.
layout(location = 0) in vec4 Corner; // x, z; then the place in the pool, -1 to 1
layout(location = 1) in vec3 Tint;
layout(location = 2) in vec2 Form;   // 1 for a beam, 0 for a round pool; 1 for a lamp that smooth surfaces mirror

out vec2 InPool;
out vec2 InMap;
out vec3 Light;
out vec2 Kind;

void main() {
    InPool = Corner.zw;
    Light = Tint;
    Kind = Form;
    vec2 place = lampPlace(vec3(Corner.x, 0.0, Corner.y));
    InMap = place;
    gl_Position = vec4(place * 2.0 - 1.0, 0.0, 1.0);
}
