// Enlarges the scene. Between four pixels it blends along the diagonal on which they are more alike, so that slanting edges stay
// straight, where a bilinear filter would turn them into a row of beads.
in vec2 Place;
uniform sampler2D Source;
out vec4 Picture;

void main() {
    vec2 at = clamp((Place * 0.5 + 0.5) * Screen.xy - 0.5, vec2(0.0), Screen.xy - 1.01);
    ivec2 corner = ivec2(at);
    vec2 share = at - vec2(corner);
    vec3 a = texelFetch(Source, corner, 0).rgb, b = texelFetch(Source, corner + ivec2(1, 0), 0).rgb;
    vec3 c = texelFetch(Source, corner + ivec2(0, 1), 0).rgb, d = texelFetch(Source, corner + ivec2(1, 1), 0).rgb;
    vec3 rising = share.x > share.y ? a + (b - a) * share.x + (d - b) * share.y : a + (c - a) * share.y + (d - c) * share.x;
    vec3 falling = share.x + share.y < 1.0 ? a + (b - a) * share.x + (c - a) * share.y : d + (c - d) * (1.0 - share.x) + (b - d) * (1.0 - share.y);
    Picture = vec4(abs(a.g - d.g) < abs(b.g - c.g) ? rising : falling, 1.0);
}
