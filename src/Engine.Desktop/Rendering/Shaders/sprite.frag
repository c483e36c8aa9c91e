in vec2 MapUv;
in vec4 Color;
uniform sampler2D BaseMap;
out vec4 Picture;

void main() {
    vec4 map = texture(BaseMap, MapUv);
    vec4 color = vec4(Color.rgb * map.rgb * map.rgb, Color.a) * map.a;
#ifdef TONE
    color = tonedOver(color);
#endif
    Picture = color;
}
