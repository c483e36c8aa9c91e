in vec3 WorldPosition;
centroid in vec3 WorldNormal;
in vec2 MapUv;
centroid in vec4 VertexColor;

uniform vec4 BaseColor;
uniform vec4 Emission; // w: share of the motion blur, below 0 for what moves along with the viewer
uniform vec2 Gloss;    // metallic, smoothness
uniform sampler2D BaseMap;
uniform sampler2DShadow ShadowMap;
uniform sampler2D LampMap;
uniform sampler2D MirrorMap;

out vec4 Picture;

void main() {
#ifdef WAVES
    // Two swells cross each other.
    vec2 drift = vec2(0.013, 0.009) * SunColor.w;
    vec2 slope = texture(BaseMap, MapUv + drift).rg + texture(BaseMap, MapUv.yx * 0.13 - drift * 0.3).rg - 1.0;
    vec4 map = vec4(1.0);
#else
#ifdef MAP
    vec4 map = texture(BaseMap, MapUv);
#else
    const vec4 map = vec4(1.0);
#endif
#endif
#ifdef FOLIAGE
    CUT_OUT(map.a - 0.45)
#endif
    vec4 base = BaseColor * VertexColor * vec4(map.rgb * map.rgb, map.a);
#ifdef ALPHA_TESTED
    // A 4x4 ordered dither: half the alpha lets a chequerboard of pixels through.
    vec2 fine = mod(floor(gl_FragCoord.xy), 2.0), coarse = mod(floor(gl_FragCoord.xy * 0.5), 2.0);
    float raster = 4.0 * mod(fine.x * 2.0 + fine.y * 3.0, 4.0) + mod(coarse.x * 2.0 + coarse.y * 3.0, 4.0);
    if (base.a < (raster + 1.0) / 17.0) discard;
#endif
#ifdef GLOW
    // Only adds its light, and fades into the haze.
    float thin = length(WorldPosition - Eye.xyz) * Eye.w;
    vec3 glow = (base.rgb + Emission.rgb * map.rgb) * base.a / (1.0 + thin + thin * thin);
    #ifdef TONE
    glow = tonedGlow(glow);
    #endif
    Picture = vec4(glow, Emission.w > 0.0 ? 0.0 : min(dot(glow, vec3(7.0)), 1.0));
}
#elif defined(REAR_VIEW)
    // Already toned, if this picture is.
    Picture = vec4(texture(MirrorMap, MapUv).rgb * BaseColor.rgb, Emission.w);
}
#elif defined(PRELIT)
    vec3 color = base.rgb;
    #ifdef MIRROR
    // A polished floor draws out what it mirrors, and mirrors more of it at grazing angles. Each look-up joins two rows.
    vec2 at = gl_FragCoord.xy * Screen.zw, near = vec2(0.6, 0.5) * Screen.zw, far = vec2(-0.6, 2.5) * Screen.zw;
    vec3 mirrored = texture(MirrorMap, at - near).rgb + texture(MirrorMap, at + near).rgb + texture(MirrorMap, at - far).rgb
        + texture(MirrorMap, at + far).rgb;
    float away = 1.0 + normalize(WorldPosition - Eye.xyz).y;
    away *= away;
    away *= away;
    color += mirrored * (Gloss.y * map.a * (0.035 + 0.15 * away * away));
    #endif
    #ifdef TONE
    color = withGrain(toneCurve(color), gl_FragCoord.xy);
    #endif
    Picture = vec4(color, Emission.w * gl_FragCoord.w);
}
#else
    vec3 fromEye = WorldPosition - Eye.xyz;
    float distance = length(fromEye);
    vec3 view = fromEye / distance;
    vec3 normal = normalize(gl_FrontFacing ? WorldNormal : -WorldNormal);
#ifdef WAVES
    // From a low eye one sees the flanks of the waves that face it, and they mirror the higher sky.
    normal = normalize(vec3(slope.x, 1.5, slope.y) - view * 0.3);
#endif

    float metallic = Gloss.x, smoothness = Gloss.y;
#if defined(MAP) && !defined(TRANSPARENT) && !defined(ALPHA_TESTED)
    smoothness *= map.a;
#endif
    float rough = 1.0 - smoothness;
    rough *= rough;

    // Diffuse light: sun, sky from above, ground from below, lamps around.
    float sun = max(dot(normal, SunDirection.xyz), 0.0);
#ifdef SHADOWS
    sun *= sunShare(ShadowMap, shadowPlace(WorldPosition, WorldNormal));
#endif
    vec3 light = SunColor.rgb * sun + ambientLight(normal);
#ifdef LAMPS
    vec2 underLamps = lampPlace(WorldPosition);
    light += lampLight(LampMap, underLamps, lampReach(fromEye, normal)) * lampShare(normal);
#endif
#ifdef BEAM
    light += beamLight(beamPlace(WorldPosition)) * beamShare(normal);
#endif

#ifdef MATT
    vec3 shine = vec3(0.0);
    const float grazing = 0.0;
#else
    // What it mirrors: more of it at grazing angles.
    float away = 1.0 - max(-dot(view, normal), 0.0);
    float grazing = away * away;
    grazing *= grazing;
#if (defined(COAT) || defined(TRANSPARENT)) && !defined(STUDIO)
    // Seen from behind and above, most of a car lies at middling angles, where real lacquer and glass mirror too little to show.
    #ifdef COAT
    float facing = 0.16 + min(2.5 - 2.5 * smoothness, 0.26); // opaque panes, the smoothest of all, mirror as little as clear ones
    float edge = 0.7 * mix(away * away * away, grazing, 0.7);
    #else
    const float facing = 0.16;
    float edge = away * away * away;
    #endif
    vec3 mirror = mix(vec3(facing * smoothness), base.rgb, metallic);
    mirror += (max(vec3(smoothness), mirror) - mirror) * edge;
#else
    #ifdef COAT
    vec3 mirror = mix(vec3(0.19), base.rgb, metallic);
    #else
    vec3 mirror = mix(vec3(0.04), base.rgb, metallic);
    #endif
    mirror += (max(vec3(smoothness), mirror) - mirror) * grazing;
#endif
    vec3 bounced = reflect(view, normal);
#ifdef COAT
    // The lacquer takes on the paint's hue, or red would turn pink under the sky. Only what is bright shines white.
    #ifdef STUDIO
    vec3 hue = base.rgb / max(max(base.r, base.g), max(base.b, 0.001));
    #else
    // Grey paint would mirror three times as much as a pure colour, and break into black and white.
    vec3 hue = base.rgb * (1.3 / (base.r + base.g + base.b + 0.03));
    #endif
    // The vertex colour is darker near the ground, where a sharp horizon would break into blotches. On a tight bend the
    // reflection is squeezed into less than a pixel: it blurs before it can flicker.
    float open = VertexColor.g;
    float squeezed = fwidth(bounced.y);
    #ifdef STUDIO
    mirror *= mix(vec3(1.0), hue, 0.6 + 0.25 * away);
    squeezed += 0.05; // sharper, the rings of light would show every facet that they cross
    vec3 around = surroundingLight(bounced, rough + 0.3 * (1.0 - open) + 0.6 * squeezed) * (open * open);
    #else
    vec3 roll;
    vec3 around = roadsideLight(bounced, fromEye, 0.025 + 0.25 * (1.0 - open) + 0.4 * rough + 1.5 * squeezed, roll) * open;
    mirror *= mix(hue, vec3(1.0), min(0.04 + (0.7 + SunDirection.w) * around.g * around.g * around.g, 0.6));
    #endif
#elif defined(TRANSPARENT)
    #ifdef STUDIO
    // Bent glass would show the rings of light as thin loops, like lines painted on it.
    vec3 around = surroundingLight(bounced, rough + 0.34);
    #else
    vec3 around = paneLight(bounced);
    #endif
#elif defined(STUDIO)
    // On thin chrome the rings of light would break into dashes.
    vec3 around = surroundingLight(bounced, rough + 0.6 * fwidth(bounced.y));
#else
    vec3 around = surroundingLight(bounced, rough);
#endif
#if defined(LAMPS) && !defined(DULL) && !defined(TRANSPARENT)
    // Panes do without: each lamp would light up a flat one as a whole.
    // Where the mirrored ray reaches the height of street lamps they are seen again, drawn out by the grain of the road.
    #ifdef COAT
    // Thin edges would break them into white dashes. An opaque pane, the smoothest of all, is as flat as a clear one.
    float mirrorsLamps = min(smoothness, 20.0 - 20.0 * smoothness) / (1.0 + 60.0 * squeezed * squeezed);
    #else
    float mirrorsLamps = min(smoothness, 3.0 - 3.0 * smoothness); // an opaque pane is as flat as a clear one
    #endif
    vec2 upward = bounced.xz * (LampMapping.x / max(bounced.y, 0.15));
    vec4 overhead = texture(LampMap, underLamps + upward * 7.5);
    #ifdef SOFT_SHADOWS
    vec4 low = texture(LampMap, underLamps + upward * 5.0), high = texture(LampMap, underLamps + upward * 11.0);
    vec3 lamps = 0.5 * (overhead.rgb * overhead.a + low.rgb * low.a + high.rgb * high.a);
    #else
    vec3 lamps = overhead.rgb * overhead.a;
    #endif
    lamps *= 6.0 * mirrorsLamps * clamp(bounced.y * 6.0, 0.0, 1.0);
    #ifdef COAT
    // Polished paint would burn out right under a lamp, and be washed out by the faint light between two.
    float most = max(lamps.r, lamps.g);
    lamps *= 0.6 * most / (0.8 + most * most);
    #endif
    around += lamps;
#endif
    vec3 shine = mirror * around * (SkyHorizon.w * (1.0 - 0.6 * rough));

    // The sun's own highlight.
    vec3 between = normalize(SunDirection.xyz - view);
    float r2 = max(rough * rough, 0.0004);
    float peak = dot(normal, between);
    float spread = peak * peak * (r2 - 1.0) + 1.0;
    float toLight = max(dot(SunDirection.xyz, between), 0.3);
#if defined(COAT) || defined(TRANSPARENT)
    // Lacquer and glass show the sun as a small spot: the wide tail of its highlight would be a grey smear.
    // On a sharp bend it is thinner than a pixel, and fades instead of breaking into dashes.
    // On rough paint it has no edge and is fainter, or a flat panel would carry a white disc.
    float spot = clamp((peak - 0.9994 + r2 * 0.1) / (0.0003 + r2 * 0.1 + 3.0 * fwidth(peak)), 0.0, 1.0) * max(1.0 - 4.0 * rough, 0.0);
    #ifdef TRANSPARENT
    const float halo = 0.0;
    #else
    const float halo = 0.3;
    #endif
    shine += mirror * SunColor.rgb * (sun * min(r2 / (spread * spread * toLight * toLight * (rough * 4.0 + 2.0)), 2.0 + 38.0 * spot) * mix(halo, 1.0, spot));
#else
    shine += mirror * SunColor.rgb * (sun * min(r2 / (spread * spread * toLight * toLight * (rough * 4.0 + 2.0)), 60.0));
#endif
#ifdef COAT
    // Flakes under the lacquer: a wide coloured sheen around the highlight, depth where the surface turns away, and a
    // soft roll from sky to ground.
    float sheen = peak * peak;
    sheen *= sheen;
    sheen *= sheen;
    #ifdef STUDIO
    light = light * (0.78 - 0.5 * away) + SunColor.rgb * (sun * sheen * sheen * 0.4) + min(around, vec3(1.8)) * 0.42;
    #else
    // A flank stays darker than the shoulder above it, which gives it a shape in the shade too.
    light *= (0.42 - 0.3 * away) * clamp(0.72 + 0.8 * normal.y, 0.4, 1.0);
    light += SunColor.rgb * (sun * sheen * sheen * 0.45) + roll * open;
    // The hot spot of the sun lies in a soft halo of the paint's hue.
    float near = max(1.0 - 40.0 * (1.0 - peak), 0.0) * min(20.0 - 20.0 * smoothness, 1.0); // panes have none
    shine += mix(vec3(1.0), hue, 0.6) * SunColor.rgb * (sun * near * near * 0.5);
    // At night the sky draws a cool rim around the car, or it would sink into the dark. Thinner than a pixel, it would show as steps.
    float rim = grazing * grazing * (1.0 - 0.7 * min(16.0 * squeezed, 1.0));
    shine += vec3(0.19, 0.29, 0.50) * (SunDirection.w * open * rim);
    #endif
#endif
#endif

#ifdef TRANSPARENT
    // Reflections stay where the surface itself is clear, if it is smooth.
    shine *= mix(base.a, map.a, smoothness);
    float alpha = min(base.a + grazing * smoothness * map.a, 1.0);
    vec3 color = (base.rgb * (1.0 - metallic) * light + Emission.rgb) * base.a + shine;
#else
    float alpha = 1.0;
    vec3 color = base.rgb * (1.0 - metallic) * light + Emission.rgb * map.rgb + shine;
#endif

    color = mix(color, hazeLight(view) * alpha, hazeAt(distance));
#ifdef TONE
    #ifdef TRANSPARENT
    Picture = tonedOver(vec4(color, alpha));
    #else
    Picture = vec4(toneCurve(color), alpha);
    #endif
    Picture.rgb = withGrain(Picture.rgb, gl_FragCoord.xy);
#else
    #ifdef TRANSPARENT
    Picture = vec4(color, alpha);
    #else
    Picture = vec4(color, Emission.w * gl_FragCoord.w);
    #endif
#endif
}
#endif
