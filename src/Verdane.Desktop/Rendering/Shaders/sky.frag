#include "view.glsl"

uniform sampler2D noiseMap;
uniform vec3 forward;
uniform vec3 right;
uniform vec3 up;
uniform vec4 skyTint;

in vec2 uv;
out vec4 result;

vec3 scatter(vec3 cell)
{
    cell = fract(cell * vec3(0.1371, 0.1193, 0.1579));
    cell += dot(cell, cell.yzx + 23.17);
    return fract((cell.xxy + cell.yzz) * cell.zyx);
}

float stars(vec3 ray)
{
    vec3 place = ray * 55.0;
    vec3 chance = scatter(floor(place));
    float spot = saturate(1.0 - length(fract(place) - 0.2 - chance * 0.6) * 6.5);
    return spot * (2.4 * chance.x * chance.x) * (0.8 + 0.2 * sin(eye.w * 2.5 + chance.y * 40.0));
}

void main()
{
    vec2 screen = uv * 2.0 - 1.0;
    vec3 ray = normalize(forward + right * screen.x + up * screen.y);
    float night = zenith.w;
    float height = saturate(ray.y);
    float low = (1.0 - height) * (1.0 - height);
    vec3 sky = mix(zenith.rgb * skyTint.rgb, fogColor.rgb, low * low);
    float aboveHaze = saturate(height * 9.0);

    vec3 sunlight = sqrt(sunColor.rgb / max(max(sunColor.r, max(sunColor.g, sunColor.b)), 1e-3));
    float offSun = distance(ray, toSun.xyz);
    float halo = 1.0 / (1.0 + offSun * offSun * mix(26.0, 160.0, night));
    sky += sunlight * halo * mix(0.42, 0.25, night) * saturate(height * 14.0);
    sky += stars(ray) * night * night * aboveHaze;

    float craters = textureLod(noiseMap, vec2(ray.x + ray.z, ray.y) * 3.0, 0.0).r;
    vec3 disc = mix(sunlight * 0.5 + 0.65, vec3(0.92, 0.95, 1.0) * (0.68 + 0.45 * craters), night);
    sky = mix(sky, disc, saturate((0.042 - offSun) * 300.0) * sunColor.w * saturate(height * 40.0));

    vec2 overhead = ray.xz / (height + 0.3) * 0.2 - eye.w * vec2(0.0011, 0.0007);
    float thickness = textureLod(noiseMap, overhead, 0.0).a + (weather.z - 0.5) * 0.65 - 0.52;
    float sunward = textureLod(noiseMap, overhead + toSun.xz * 0.012, 0.0).a + (weather.z - 0.5) * 0.65 - 0.52;
    vec3 cloudShadow = mix(fogColor.rgb, zenith.rgb, 0.25) * (1.1 - weather.z * 0.3);
    vec3 cloudLight = min(sqrt(ambientSky.rgb + sunColor.rgb * 0.75) * (1.0 - night * 0.55), 1.0);
    vec3 cloud = mix(cloudLight, cloudShadow, saturate(sunward * 4.0 + 0.1)) * skyTint.rgb;
    sky = mix(sky, cloud, smoothstep(0.0, 0.05, thickness) * aboveHaze * 0.92);

    result = vec4(sky + (ditherThreshold(gl_FragCoord.xy) - 0.5) / 255.0, 1.0);
}
