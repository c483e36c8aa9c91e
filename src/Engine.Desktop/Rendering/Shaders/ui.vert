// One four-sided piece of the UI. UiQuad in the engine has the same fields in the same order.
layout(location = 0) in vec2 Corner;
layout(location = 1) in vec2 Across;
layout(location = 2) in vec2 Down;
layout(location = 3) in vec4 Part;
layout(location = 4) in vec4 Shape;
layout(location = 5) in vec4 Style;
layout(location = 6) in vec4 Color;
layout(location = 7) in vec4 ColorBelow;

uniform vec2 PictureSize;

flat out vec4 PartOf;
flat out vec4 ShapeOf;
flat out vec4 StyleOf;
out vec4 Tint;
out vec2 Place;    // 0 to 1 across and down the piece
out vec2 MapPlace; // in the texture

void main() {
    vec2 corner = vec2(gl_VertexID & 1, gl_VertexID >> 1);
    Place = corner;
    if (Style.x == 0.0) {
        // Boxes get room around them for soft and smooth edges.
        vec2 room = (Style.y + 1.0) / max(vec2(length(Across), length(Down)), 0.01);
        Place = mix(Part.xy - room, Part.zw + room, corner);
    }
    MapPlace = mix(Part.xy, Part.zw, corner);
    if (Style.x == 3.0) Place = MapPlace;
    vec2 pixel = Corner + Across * Place.x + Down * Place.y;
    gl_Position = vec4(pixel.x / PictureSize.x * 2.0 - 1.0, 1.0 - pixel.y / PictureSize.y * 2.0, 0.0, 1.0);
    Tint = mix(Color, ColorBelow, clamp(Style.w > 0.0 ? Place.x : Place.y, 0.0, 1.0));
    PartOf = Part;
    ShapeOf = Shape;
    StyleOf = Style;
}
