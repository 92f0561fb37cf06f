#include "view.glsl"

uniform sampler2D noiseMap;
uniform sampler2D cloudMap;

// As in CloudMap.cs.
const float CLOUD_TOP = 0.78;

in vec3 sight;
flat in vec4 high;
flat in vec4 haze;
flat in vec4 sunPlace;
flat in vec4 sunlight;
flat in vec4 cloudShadow;
flat in vec4 cloudLight;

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

// Facets take the light of the sun, wherever it stands, and of the sky above them.
vec4 clouds(vec3 ray)
{
    vec2 along = ray.xz * inversesqrt(dot(ray.xz, ray.xz) + 1e-6);
    vec4 cloud = textureLod(cloudMap, vec2(atan(ray.x, ray.z) * 0.31831 + haze.w / 3600.0, 1.0 - ray.y / CLOUD_TOP), 0.0);
    cloud.rgb /= max(cloud.a, 0.01);
    vec2 slope = cloud.rg * 2.0 - 1.0;
    float towards = sqrt(saturate(1.0 - dot(slope, slope)));
    vec2 sun = vec2(dot(sunPlace.xz, vec2(along.y, -along.x)), dot(sunPlace.xz, along));
    float lit = slope.x * sun.x * 0.7 + slope.y * (0.45 + sunPlace.y * 0.3) - towards * sun.y * 0.35;
    float shown = saturate((sunlight.w - cloud.b) * 12.0) * saturate((CLOUD_TOP - ray.y) * 40.0);
    return vec4(mix(cloudShadow.rgb, cloudLight.rgb, saturate(lit * 0.75 + 0.55)), cloud.a * shown);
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
    sky += sunlight.rgb * halo * mix(0.42, 0.25, night) * sunPlace.w * saturate(height * 14.0);
    sky += stars(ray) * night * night * aboveHaze;

    float craters = textureLod(noiseMap, vec2(ray.x + ray.z, ray.y) * 3.0, 0.0).r;
    vec3 disc = mix(sunlight.rgb * 0.5 + 0.65, vec3(0.92, 0.95, 1.0) * (0.68 + 0.45 * craters), night);
    sky = mix(sky, disc, saturate((0.042 - offSun) * 300.0) * sunPlace.w * saturate(height * 14.0));

    // Under a closed cover there is no telling where one cloud ends.
    sky = mix(sky, mix(haze.rgb, cloudShadow.rgb, 0.3 + 0.7 * aboveHaze), cloudShadow.w);
    vec4 cloud = clouds(ray);
    sky = mix(sky, mix(haze.rgb, cloud.rgb, 0.35 + 0.65 * saturate(height * 5.0)), cloud.a * aboveHaze * (0.94 - 0.6 * cloudShadow.w));

    // What stands in the fog takes its colour, and so must the sky behind.
    sky = mix(sky, haze.rgb, cloudLight.w * (1.0 - 0.45 * height));

    result = vec4(sky + (ditherThreshold(gl_FragCoord.xy) - 0.5) / 255.0, 1.0);
}
