#ifdef SOFT_LEAVES
#extension GL_ARB_sample_shading : enable
#endif
// What every shader knows about the frame. FrameData.cs has the same fields in the same order.
layout(std140) uniform Frame {
    mat4 ViewProjection;
    mat4 ShadowMatrix;
    vec4 Eye;           // w: fog density
    vec4 SunDirection;  // w: darkness, 0 by day to 1 at night
    vec4 SunColor;      // w: real seconds
    vec4 SkyZenith;     // w: clouds
    vec4 SkyHorizon;    // w: strength of reflections
    vec4 CoolHorizon;   // away from the sun; w: how much darker the edges of the picture are
    vec4 SkyAbove;      // the whole sky, as it lights what lies under it; w: metres that the viewer has moved ahead
    vec4 GroundLight;   // w: pairs of look-ups for a soft shadow
    vec4 RayRight;      // from the eye to the right edge of the picture, at distance 1
    vec4 RayUp;
    vec4 RayForward;    // w: depth at the eye
    vec4 Screen;        // width, height, 1 / width, 1 / height
    vec4 LampMapping;   // from the world to the map of lamp light: scale, then shift along x and z
    vec4 FineShadows;   // from the wide shadow cascade to the fine one: scale, then shift
    vec4 BeamPosition;  // between the head lamps of the player's car
    vec4 BeamForward;
    vec4 BeamRight;
    vec4 BeamColor;     // black without a beam
    vec4 CabinRight;    // from the world to metres from the driver's eyes: one axis each
    vec4 CabinUp;
    vec4 CabinForward;
    vec4 CabinSun;      // how far a ray to the sun goes to the right and ahead for each metre that it rises; z: 0 without a shadow map; w: 0 outside
    vec4 CabinRoof;     // middle, half width, height, front end
    vec4 LeftPillar;    // how far a ray to the sun passes it
    vec4 RightPillar;
    vec4 DialPosition;  // in the world; w: length of the roof
    vec4 DialLight;
};

// Where a place appears in the picture. It is given from the eye: thousands of metres down a road, coordinates in the world
// are too coarse for the parts of a cockpit that lie close together.
vec4 inPicture(vec3 fromEye) { return ViewProjection * vec4(fromEye, 0.0) + vec4(0.0, 0.0, RayForward.w, 0.0); }

#ifdef STUDIO
// A round hall: a dark floor, a glow along the walls that is the evening's on the side of +z, and two rings of light
// under the ceiling. What is blurred more gets softer edges.
vec3 surroundingLight(vec3 direction, float blur) {
    float soft = 0.03 + blur;
    float above = clamp((direction.y - 0.02) / soft + 0.5, 0.0, 1.0);
    float low = clamp(1.0 - direction.y * 2.2, 0.0, 1.0);
    vec3 walls = mix(vec3(2.0, 2.2, 2.6), vec3(2.8, 1.6, 1.1), smoothstep(0.2, 0.9, direction.z)) * (low * low * min(1.0, 1.25 - direction.x * direction.x * 0.5));
    vec3 light = mix(GroundLight.rgb * 0.5, SkyZenith.rgb * 0.4 + walls, above);
    float crisp = 0.006 + blur;
    float ring = clamp((0.022 - abs(direction.y - 0.66)) / crisp + 0.5, 0.0, 1.0);
    ring += 0.5 * clamp((0.008 - abs(direction.y - 0.72)) / crisp + 0.5, 0.0, 1.0);
    // What is blurred beyond its own width gets fainter.
    return light + SunColor.rgb * (ring * 7.0 * min(1.0, 0.05 / crisp));
}
#else
// The light of the sky from a direction, without clouds and the sun's disc.
vec3 skyLight(vec3 direction) {
    float low = 1.0 - max(direction.y, 0.0);
    low *= low;
    float toSun = max(dot(direction, SunDirection.xyz), 0.0);
    float wide = toSun * toSun;
    float near = wide * wide;
    near *= near * near;
    // The horizon is warm on the sun's side and cool on the other.
    vec3 horizon = mix(CoolHorizon.rgb, SkyHorizon.rgb, 0.25 + 0.75 * wide);
    return mix(SkyZenith.rgb, horizon, low * low) + SunColor.rgb * (near * 0.16 + wide * low * 0.05);
}

// What a surface mirrors: the sky, the ground, and a horizon that is the sharper the smoother the surface is.
vec3 surroundingLight(vec3 direction, float blur) {
    float above = clamp(direction.y / (0.06 + blur) + 0.5, 0.0, 1.0);
    return mix(GroundLight.rgb * 0.55, skyLight(direction), above);
}

float wave(float at) { return abs(fract(at) - 0.5) * 2.0; }

// What polished paint mirrors on a road: dark ground up to a row of trees on both sides, a bright line above them, a low sky,
// and bands of light from above. All of it streams past as the viewer drives. At night the line is what shows a dark car's shape.
// soft: the same sky and ground without any edge, as flakes of metal scatter it.
vec3 roadsideLight(vec3 direction, vec3 fromEye, float blur, out vec3 soft) {
    float ahead = dot(direction, RayForward.xyz);
    // Rounded in the middle, or a flat panel that faces up would show a wedge.
    float aside = direction.x * RayForward.z - direction.z * RayForward.x;
    float across = sqrt(aside * aside + 0.02);
    float along = SkyAbove.w + 16.0 * dot(fromEye, RayForward.xyz) + 6.0 * ahead * inversesqrt(max(1.0 - ahead * ahead, 0.03));
    float trees = 0.1 * wave(along / 24.0);
    // Straight ahead the horizon stands higher: there it crosses the boot lid and the roof of a car seen from behind.
    float front = clamp(2.0 - 6.0 * across, 0.0, 1.0);
    float height = direction.y - 0.03 - across * trees - 0.42 * front;
    float above = clamp(height / blur + 0.5, 0.0, 1.0);
    float low = clamp((0.80 - direction.y + trees) / (0.04 + blur), 0.0, 1.0);
    float passing = wave(along / 36.0 + across * 0.3);
    float band = clamp((passing - 0.72) / (0.03 + blur) + 0.5, 0.0, 1.0);
    vec3 sky = skyLight(direction);
    sky = mix(vec3(dot(sky, vec3(0.3, 0.5, 0.2))), sky, 0.5 - 0.3 * SunDirection.w);
    float line = (3.6 + 11.0 * SunDirection.w) / (1.0 + 80.0 * height * height);
    float up = clamp(direction.y * 0.9 + 0.36, 0.0, 1.0);
    up *= up * (3.0 - 2.0 * up);
    soft = mix(GroundLight.rgb * 0.1, sky * (2.0 + 2.5 * SunDirection.w), up);
    vec3 ground = GroundLight.rgb * (0.12 - 0.8 * min(direction.y, 0.0)); // the darkest where it is the farthest away
    return mix(ground + sky * (0.3 * front * passing), sky * (0.2 + low * (0.3 + line) * (0.8 + 0.5 * passing) + (1.2 + 3.0 * SunDirection.w) * band), above);
}

// What a pane mirrors: a dark roadside, and beyond a soft slanting edge the sky, which is brightest along that edge. Gleams run
// over it as the viewer drives.
vec3 paneLight(vec3 direction) {
    float slant = dot(direction, RayForward.xyz) + 0.5 * (direction.x * RayForward.z - direction.z * RayForward.x);
    float beyond = clamp((slant - 0.30) * 5.0, 0.0, 1.0);
    float gleam = clamp(wave(SkyAbove.w / 60.0 + slant * 1.6) * 4.0 - 2.8, 0.0, 1.0);
    vec3 sky = skyLight(direction);
    sky = mix(vec3(dot(sky, vec3(0.3, 0.5, 0.2))), sky, 0.4) * (0.2 + beyond * (4.0 - 3.2 * slant) + 0.8 * gleam);
    return mix(GroundLight.rgb * 0.5, sky, clamp(direction.y * 4.0 - 0.2, 0.0, 1.0));
}
#endif

// From the sky above and the ground below.
vec3 ambientLight(vec3 normal) { return mix(GroundLight.rgb, SkyAbove.rgb, normal.y * 0.5 + 0.5); }

#ifdef STUDIO
float hazeAt(float distance) { return 0.0; }
vec3 hazeLight(vec3 view) { return vec3(0.0); }
#else
// How much of what lies so far away is hidden.
float hazeAt(float distance) {
    float thick = distance * Eye.w;
    return 1.0 - 1.0 / (1.0 + thick + thick * thick);
}

vec3 hazeLight(vec3 view) { return skyLight(vec3(view.x, max(view.y, 0.0), view.z)); }
#endif

// Where a place lies in the map of lamp light, and how much of that light a surface takes.
vec2 lampPlace(vec3 place) { return place.xz * LampMapping.x + LampMapping.yz; }
float lampShare(vec3 normal) { return 0.4 + 0.6 * max(normal.y, 0.0); }

// Lamps hang low, so their light fades up a wall or a cliff: 1 and more is all of it, 0 and less none. The eye's height
// stands for the road's, which is the less certain the farther away a place is.
float lampReach(vec3 fromEye, vec3 normal) {
    return 1.0 - (fromEye.y - 0.03 * length(fromEye.xz)) * 0.14 * (1.0 - max(normal.y, 0.0));
}

vec3 lampLight(sampler2D lamps, vec2 place, float reach) {
    reach = clamp(reach, 0.0, 1.0);
    return texture(lamps, place).rgb * (reach * reach);
}

// Metres to the right of the player's head lamps, above them and before them.
vec3 beamPlace(vec3 place) {
    vec3 away = place - BeamPosition.xyz;
    return vec3(dot(away, BeamRight.xyz), dot(away, cross(BeamForward.xyz, BeamRight.xyz)), dot(away, BeamForward.xyz));
}

// The road gets more than its flat angle would give it, and what faces the lamps less, or it would burn out.
float beamShare(vec3 normal) { return 0.12 + 0.88 * max(normal.y, 0.0) + 0.3 * max(-dot(normal, BeamForward.xyz), 0.0); }

// A dipped beam: two lobes that run together into a fan, cut off at the height of a bonnet.
vec3 beamLight(vec3 place) {
    float ahead = max(place.z, 0.0);
    float across = (abs(place.x) - 0.5) / (0.6 + 0.6 * ahead);
    float fan = clamp(1.0 - across * across, 0.0, 1.0);
    fan *= fan; // and again below: the beam is far brighter than the night, and a steeper edge would look cut
    float left = max(1.0 - ahead / 70.0, 0.0);
    float dipped = clamp(1.0 - (place.y - 0.02 * ahead) / (0.4 + 0.05 * ahead), 0.0, 1.0);
    return BeamColor.rgb * (fan * fan * left * left * min(ahead * 0.3, 1.0) * dipped);
}

// Where a place lies in the wide shadow cascade, xy from -1 to 1: a little off its surface, or that would shade itself.
vec3 shadowPlace(vec3 place, vec3 normal) {
    vec3 seen = (ShadowMatrix * vec4(place + normal * 0.04, 1.0)).xyz;
    return vec3(seen.xy, seen.z * 0.5 + 0.5);
}

// From a place in the wide shadow cascade to the map, in which ShadowMap.cs lays out both cascades. w: shadows fade towards
// the edge of the map.
vec4 onShadowMap(vec3 place) {
    float inside = clamp(7.9 - 8.0 * max(abs(place.x), abs(place.y)), 0.0, 1.0);
    vec2 fine = place.xy * FineShadows.xy + FineShadows.zw;
    bool isFine = max(abs(fine.x), abs(fine.y)) < 0.98;
    place.xy = isFine ? fine * vec2(1.0 / 6.0, 0.25) + vec2(5.0 / 6.0, 0.25) : place.xy * vec2(1.0 / 3.0, 0.5) + vec2(1.0 / 3.0, 0.5);
    return vec4(place, inside);
}

// 0 in a shadow, 1 in the sun, for vertices: the edge is as soft as they are far apart.
float sunShareAtVertex(sampler2DShadow shadows, vec3 place) {
    vec4 at = onShadowMap(place);
    return mix(1.0, texture(shadows, at.xyz), at.w);
}

// 0 in a shadow, 1 in the sun.
float sunShare(sampler2DShadow shadows, vec3 seen) {
    vec4 at = onShadowMap(seen);
    vec3 place = at.xyz;
    float inside = at.w;
#ifdef SOFT_SHADOWS
    // Two look-ups on either side tell most places from an edge. Software drivers skip a loop's next round, but not a branch,
    // and would unroll a loop of known length.
    vec3 aside = vec3(0.00017, 0.00075, 0.0);
    float lit = 0.0, count = 0.0;
    while (true) {
        lit += texture(shadows, place - aside) + texture(shadows, place + aside);
        count += 2.0;
        if (lit == 0.0 || lit == count || count >= 2.0 * GroundLight.w) break;
        aside = vec3(0.0005, -0.00025, 0.0);
    }
    return mix(1.0, lit / count, inside);
#else
    return mix(1.0, texture(shadows, place), inside);
#endif
}

// From light to what the screen shows.
vec3 toneCurve(vec3 light) {
    vec3 curved = light * (2.51 * light + 0.03) / (light * (2.43 * light + 0.59) + 0.14);
    // The curve takes colour out of bright things; some of it is given back.
    curved = mix(vec3(dot(curved, vec3(0.25, 0.6, 0.15))), curved, 1.07);
    return sqrt(clamp(curved, 0.0, 1.0));
}

#ifdef TONE
// Low quality tones each surface before it is blended. The curve is steepest in the dark, so thin smoke and faint glows, toned
// alone, would be far too bright. Their alpha is changed instead, to what looks like blended light in front of a road.
const float RoadLight = 0.1;
const float ToneKnee = 0.2;      // light / (light + ToneKnee) is close enough to the curve for that
const float MaxSolidLight = 2.0; // brighter colours would turn white

// For GlApi.BlendTonedGlow.
vec3 tonedGlow(vec3 light) { return light / (light + RoadLight + ToneKnee); }

// For GlApi.BlendOver: premultiplied. What only adds light comes without alpha and gets one, so that halos do not add up to white.
vec4 tonedOver(vec4 light) {
    float brightest = max(light.r, max(light.g, light.b));
    float solidity = max(light.a, brightest / MaxSolidLight + 0.0001);
    float alpha = (brightest + ToneKnee * light.a) / (brightest + RoadLight * (1.0 - light.a) + ToneKnee);
    vec4 solid = vec4(toneCurve(light.rgb / solidity), 1.0) * alpha;
    // Sparks and flames only add light. The curve would turn them from orange to yellow. Green carries most of the brightness.
    vec3 glow = tonedGlow(light.rgb);
    return mix(vec4(glow, glow.g), solid, light.a / solidity);
}
#endif

// Darker towards the corners, and more so at speed. place: -1 to 1 across the picture.
vec3 onScreen(vec3 light, vec2 place) { return toneCurve(light * (1.0 - CoolHorizon.w * dot(place, place))); }

// Glow in 8 bits, with fine steps where it is faint: software drivers read that faster than floating-point numbers.
const float MostGlow = 6.0;
vec3 packedGlow(vec3 light) { return sqrt(light / MostGlow); }
vec3 unpackedGlow(vec3 texel) { return texel * texel * MostGlow; }

// Breaks up the steps that 8 bits leave in a smooth sky.
vec3 withGrain(vec3 shown, vec2 pixel) {
    float grain = fract(52.9829189 * fract(dot(pixel, vec2(0.06711056, 0.00583715))));
    return shown + (grain - 0.5) / 255.0;
}

// Joins the samples of a pixel by how bright they look. Averaged as light, an edge between dark and bright stays a row of steps.
vec4 joined(sampler2DMS samples, ivec2 pixel) {
    vec4 sum = vec4(0.0);
    for (int i = 0; i < 4; i++) {
        vec4 light = texelFetch(samples, pixel, i);
        // On slivers of triangles, interpolated light may fall below 0. Its root would become a black dot in a white glow.
        light.rgb = max(light.rgb, 0.0);
        sum += vec4(sqrt(light.rgb / (1.0 + light.rgb)), light.a);
    }
    sum *= 0.25;
    vec3 seen = sum.rgb * sum.rgb;
    return vec4(seen / (1.0 - seen), sum.a);
}

// Cuts out leaves: "inside" is below 0 beyond their edge. Multisampling smooths that edge if the shader chooses the samples.
#ifdef SOFT_LEAVES
int samplesInside(float inside, float perPixel) {
    int count = int(clamp(inside / max(perPixel, 0.001) + 0.5, 0.0, 1.0) * 4.0 + 0.5);
    return (1 << count) - 1;
}
#define CUT_OUT(inside) int samples = samplesInside(inside, fwidth(inside)); if (samples == 0) discard; gl_SampleMask[0] = samples;
#else
#define CUT_OUT(inside) if ((inside) < 0.0) discard;
#endif
