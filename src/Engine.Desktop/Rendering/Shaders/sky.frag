in vec2 Place;
out vec4 Picture;

void main() {
    vec3 direction = normalize(RayForward.xyz + RayRight.xyz * Place.x + RayUp.xyz * Place.y);
    vec3 color = skyLight(direction);
    float disc = smoothstep(0.9994, 0.9998, dot(direction, SunDirection.xyz));
    color += SunColor.rgb * disc * 6.0;
#ifdef TONE
    color = toneCurve(color);
#endif
    Picture = vec4(color, 1.0);
}
