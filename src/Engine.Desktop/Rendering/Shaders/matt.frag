centroid in vec3 Lit;
#ifdef MAP
centroid in vec3 Veil;
in vec2 MapUv;
#endif
#ifdef SHADOWS
centroid in vec3 Sunlit;
in vec3 ShadowPlace;
#endif
#ifdef LAMPS
centroid in vec3 Lamplit;
in vec3 LampPlace;
#endif
#if defined(LAMPS) && !defined(MATT) && !defined(DULL)
in vec3 MirroredLamps;
#endif
#ifdef BEAM
in vec4 BeamPlace;
#endif

uniform vec4 Emission; // w: share of the motion blur, below 0 for what moves along with the viewer
uniform sampler2D BaseMap;
uniform sampler2DShadow ShadowMap;
uniform sampler2D LampMap;

out vec4 Picture;

void main() {
    vec3 color = Lit;
#ifdef SHADOWS
    color += Sunlit * sunShare(ShadowMap, ShadowPlace);
#endif
#ifdef LAMPS
    color += Lamplit * lampLight(LampMap, LampPlace.xy, LampPlace.z);
#endif
#ifdef BEAM
    color += Lamplit * beamLight(BeamPlace.xyz) * BeamPlace.w;
#endif
#ifdef MAP
    vec4 map = texture(BaseMap, MapUv);
    #ifdef FOLIAGE
    // Turning edge on, a picture is squeezed. It then loses leaf after leaf, so that it never shows as a line.
    vec2 texels = fwidth(MapUv) * vec2(textureSize(BaseMap, 0));
    float edge = max(0.38, 1.25 - 2.4 * min(texels.x, texels.y) / max(texels.x, texels.y));
    CUT_OUT(map.a - edge)
    #endif
    // Alpha tells lit windows from the wall around them.
    color = color * map.rgb * map.rgb + Emission.rgb * (map.rgb * map.a) + Veil;
#else
    color += Emission.rgb;
#endif
#if defined(LAMPS) && !defined(MATT) && !defined(DULL)
    vec4 overhead = texture(LampMap, MirroredLamps.xy);
    color += overhead.rgb * (overhead.a * MirroredLamps.z);
#endif
#ifdef TONE
    Picture = vec4(toneCurve(color), 1.0);
#else
    Picture = vec4(color, Emission.w * gl_FragCoord.w);
#endif
}
