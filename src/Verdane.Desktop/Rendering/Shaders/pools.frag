#define SHADOW_TAPS 0
#include "view.glsl"
#include "light.glsl"

in vec2 uv;
out vec4 result;

void main()
{
    vec2 offset = uv - 0.5;
    vec2 spot = poolArea.xy + offset / poolArea.z;
    float inside = saturate(9.8 - max(abs(offset.x), abs(offset.y)) * 20.0);
    result = vec4(sqrt(lamplight(vec3(spot.x, 0.0, spot.y), vec3(0.0, 1.0, 0.0)) * (inside / BRIGHTEST_POOL)), 1.0);
}
