centroid in vec3 Lit;
centroid in vec3 Sunlit;
in vec4 Openings;
#ifdef MAP
in vec2 MapUv;
centroid in vec4 Grain;
#endif

uniform vec4 Emission; // w: share of the motion blur, below 0 for what moves along with the viewer
uniform sampler2D BaseMap;

out vec4 Picture;

void main() {
    // The sun comes in beside the roof, before it, or behind a short one. The windscreen is bent, so its edge is too.
    float across = Openings.x / CabinRoof.y;
    float ahead = Openings.y + 0.17 * across * across;
    float open = max(max(abs(Openings.x) - CabinRoof.y, ahead), -ahead - DialPosition.w);
    open = min(open, min(abs(Openings.z), abs(Openings.w)) - 0.022);
    vec3 color = Lit + Sunlit * clamp(open * 40.0 + 0.5, 0.0, 1.0);
#ifdef MAP
    color *= 0.5 + dot(texture(BaseMap, MapUv), Grain) + 0.5 * (1.0 - dot(Grain, vec4(1.0)));
#endif
#ifdef TONE
    Picture = vec4(toneCurve(color + Emission.rgb), 1.0);
#else
    Picture = vec4(color + Emission.rgb, Emission.w * gl_FragCoord.w);
#endif
}
