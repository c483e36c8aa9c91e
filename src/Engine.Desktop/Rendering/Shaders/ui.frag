uniform sampler2D Atlas;
uniform sampler2D Picture;

flat in vec4 PartOf;
flat in vec4 ShapeOf;
flat in vec4 StyleOf;
in vec4 Tint;
in vec2 Place;
in vec2 MapPlace;
out vec4 Result;

#ifndef PLAIN

// Pixels from the edge of a box with round corners: negative inside.
float boxEdge(vec2 fromMiddle, vec2 halfSize, float radius) {
    vec2 q = abs(fromMiddle) - halfSize + radius;
    return min(max(q.x, q.y), 0.0) + length(max(q, 0.0)) - radius;
}

float within(float edge, float softness) {
    return softness > 0.0 ? 1.0 - smoothstep(-softness, softness, edge) : clamp(0.5 - edge, 0.0, 1.0);
}

// The sector that a radial fill shows, clockwise from the top.
float sector(vec2 fromMiddle, float turn) {
#ifndef ALL
    return 1.0;
#endif
    if (turn >= 1.0) return 1.0;
    float angle = atan(-fromMiddle.x, fromMiddle.y) / 6.2831853 + 0.5;
    return clamp(0.5 - (angle - turn) * 6.2831853 * length(fromMiddle), 0.0, 1.0);
}

#endif

void main() {
    Result = Tint;
#ifndef PLAIN
    if (StyleOf.x == 1.0) {
        vec4 fields = texture(Atlas, MapPlace, -0.7);
        float field = ShapeOf.x < 0.5 ? fields.r : ShapeOf.x < 1.5 ? fields.g : ShapeOf.x < 2.5 ? fields.b : fields.a;
        float edge = (0.5 - ShapeOf.z - field) * ShapeOf.y;
        // The field knows nothing beyond its range.
        Result.a *= within(edge, min(StyleOf.y, ShapeOf.y * 0.48)) * sector(Place - 0.5, StyleOf.z);
        return;
    }
    vec2 size = ShapeOf.xy;
    vec2 pixel = Place * size;
    float edge = boxEdge(pixel - size * 0.5, size * 0.5, min(ShapeOf.z, min(size.x, size.y) * 0.5));
    if (StyleOf.x == 0.0) {
        // Where only a part is shown, it ends sharply.
        vec4 cut = vec4(PartOf.xy * size - pixel, pixel - PartOf.zw * size);
        cut -= 1e4 * vec4(lessThanEqual(vec4(PartOf.xy, 1.0 - PartOf.zw), vec4(0.0)));
        Result.a *= clamp(0.5 - max(max(cut.x, cut.y), max(cut.z, cut.w)), 0.0, 1.0);
    }
#ifdef ALL
    else {
        Result *= texture(Picture, MapPlace);
        if (ShapeOf.z <= 0.0) edge = -1.0;
    }
#endif
    Result.a *= within(edge, StyleOf.y) * sector(pixel - size * 0.5, StyleOf.z);
    if (ShapeOf.w > 0.0) Result.a *= clamp(0.5 + edge + ShapeOf.w, 0.0, 1.0);
#endif
}
