in vec2 InPool;
in vec2 InMap;
in vec3 Light;
in vec2 Kind;
out vec4 Picture;

void main() {
    float round = max(1.0 - dot(InPool, InPool), 0.0);
    // A beam starts at the car, grows wider and fades.
    float along = InPool.y * 0.5 + 0.5;
    float across = InPool.x / (0.22 + 0.78 * along);
    float beam = max(1.0 - across * across, 0.0) * (1.0 - along) * smoothstep(0.0, 0.12, along);
    // Alpha: where a smooth surface below mirrors the lamp itself.
    float lamp = round * round;
    lamp *= lamp;
    Picture = vec4(Light * mix(round * round, beam, Kind.x), lamp * lamp * Kind.y);
    // All that lies beyond the map gets the light of its rim, so the rim stays dark.
    vec2 toRim = min(InMap, 1.0 - InMap);
    Picture *= smoothstep(0.004, 0.1, min(toRim.x, toRim.y));
}
