#include "view.glsl"

uniform sampler2D noiseMap;

in vec3 sight;
flat in vec4 high;
flat in vec4 haze;
flat in vec4 sunPlace;
flat in vec4 sunlight;
flat in vec3 cloudShadow;
flat in vec3 cloudLight;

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
    return spot * (2.4 * chance.x * chance.x) * (0.8 + 0.2 * sin(haze.w * 2.5 + chance.y * 40.0));
}

void main()
{
    vec3 ray = normalize(sight);
    float night = high.w;
    float height = saturate(ray.y);
    float low = (1.0 - height) * (1.0 - height);
    vec3 sky = mix(high.rgb, haze.rgb, low * low);
    float aboveHaze = saturate(height * 9.0);

    float offSun = distance(ray, sunPlace.xyz);
    float halo = 1.0 / (1.0 + offSun * offSun * mix(26.0, 160.0, night));
    sky += sunlight.rgb * halo * mix(0.42, 0.25, night) * saturate(height * 14.0);
    sky += stars(ray) * night * night * aboveHaze;

    float craters = textureLod(noiseMap, vec2(ray.x + ray.z, ray.y) * 3.0, 0.0).r;
    vec3 disc = mix(sunlight.rgb * 0.5 + 0.65, vec3(0.92, 0.95, 1.0) * (0.68 + 0.45 * craters), night);
    sky = mix(sky, disc, saturate((0.042 - offSun) * 300.0) * sunPlace.w * saturate(height * 40.0));

    vec2 overhead = ray.xz / (height + 0.3) * 0.2 - haze.w * vec2(0.0011, 0.0007);
    float thickness = textureLod(noiseMap, overhead, 0.0).a + sunlight.w;
    float sunward = textureLod(noiseMap, overhead + sunPlace.xz * 0.012, 0.0).a + sunlight.w;
    vec3 cloud = mix(cloudLight, cloudShadow, saturate(sunward * 4.0 + 0.1));
    sky = mix(sky, cloud, smoothstep(0.0, 0.05, thickness) * aboveHaze * 0.92);

    result = vec4(sky + (ditherThreshold(gl_FragCoord.xy) - 0.5) / 255.0, 1.0);
}
