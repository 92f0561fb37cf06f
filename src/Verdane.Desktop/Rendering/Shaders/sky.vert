#include "view.glsl"

uniform vec3 forward;
uniform vec3 right;
uniform vec3 up;
uniform vec4 skyTint;

out vec3 sight;
flat out vec4 high;     // w: night
flat out vec4 haze;     // w: seconds
flat out vec4 sunPlace; // w: how clearly it is seen
flat out vec4 sunlight; // w: cloud cover
flat out vec4 cloudShadow; // w: how far the clouds have closed
flat out vec4 cloudLight;  // w: how thick the fog is

void main()
{
    vec2 screen = vec2(gl_VertexID & 1, gl_VertexID >> 1) * 4.0 - 1.0;
    gl_Position = vec4(screen, 1.0, 1.0);
    sight = forward + right * screen.x + up * screen.y;
    high = vec4(zenith.rgb * skyTint.rgb, zenith.w);
    haze = vec4(fogColor.rgb, eye.w);
    sunPlace = sunInSky;
    sunlight = vec4(sqrt(sunColor.rgb / max(max(sunColor.r, max(sunColor.g, sunColor.b)), 1e-3)), weather.z);
    float closed = saturate(weather.z * 4.0 - 2.6);
    vec3 shadow = mix(mix(fogColor.rgb, zenith.rgb, 0.25), vec3(brightness(fogColor.rgb)), closed * 0.6);
    cloudShadow = vec4(shadow * (1.1 - weather.z * 0.3) * skyTint.rgb, closed);
    cloudLight.rgb = min(sqrt(ambientSky.rgb + sunColor.rgb * 0.75) * (1.0 - zenith.w * 0.55), 1.0) * skyTint.rgb;
    cloudLight.w = saturate(fogShape.y * 32.0 - 0.35);
}
