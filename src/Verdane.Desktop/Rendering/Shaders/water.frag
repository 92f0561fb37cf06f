#include "view.glsl"
#include "light.glsl"
#include "shading.glsl"

uniform sampler2D picture; // the heights of the bed
uniform sampler2D noiseMap;

in vec3 position;
in vec3 shadowPlace;
in vec2 bedPlace;
in vec2 poolPlace;
flat in vec4 viewer;
flat in vec4 shallow;
flat in vec4 deep;
flat in vec4 character;
flat in vec3 ambient;
flat in vec3 towardsSun;
flat in vec3 sunlight;
flat in vec4 high;
flat in vec3 haze;
flat in vec4 hazeShape;
flat in vec3 hazeOrigin;

out vec4 result;

// A band along the shore, and lines of surf that run in towards it and break up.
float foamAt(float depth, vec3 swell, vec3 chop)
{
    float rim = saturate((0.1 + (chop.z - 0.5) * 0.22 + 0.03 * sin(viewer.w * 1.1 + swell.x * 7.0) - depth) * 50.0);
    float phase = fract(depth * 1.9 + viewer.w * 0.17 + swell.z * 0.7);
    float width = (0.9 - depth) * 0.2 + (chop.x - 0.54) * 0.35;
    float surf = saturate((width - phase) * 50.0) * saturate(phase * 50.0) * saturate(2.5 - depth * 3.0);
    return max(rim * (0.4 + 0.6 * character.z), surf * 0.75 * character.z);
}

void main()
{
    float depth = max(shallow.w - textureLod(picture, bedPlace, 0.0).r, 0.0);
    vec3 swell = texture(noiseMap, position.xz * 0.031 + viewer.w * vec2(0.007, 0.004)).rgb;
    vec3 chop = texture(noiseMap, position.zx * 0.083 + swell.xy * 0.05 - viewer.w * vec2(0.009, 0.013)).rgb;
    vec2 slope = (swell.xy + chop.xy - 1.0) * character.y;
    vec3 normal = normalize(vec3(slope.x, 1.0, slope.y));
    vec3 toEye = normalize(viewer.xyz - position);

    float murk = 1.0 - exp(-depth * character.x * 2.0);
    vec3 paint = mix(shallow.rgb, deep.rgb, murk * murk);
    float crest = saturate(1.0 - abs(swell.z - chop.y) * 22.0) * saturate(chop.z * 5.0 - 2.0);
    paint += crest * character.y * mix(0.22, 0.08, murk);
    float foam = foamAt(depth, swell, chop);
    paint = mix(paint, vec3(1.1, 1.15, 1.15), foam);

    const vec3 level = vec3(0.0, 1.0, 0.0);
    float sun = mix(1.0, sunShare(shadowPlace), deep.w);
    vec3 light = ambient + sunlight * (sunward(normalize(normal + level), towardsSun) * (sun * 0.75 + 0.25));
#ifdef POOLED
    light += pooledLamplight(poolPlace);
#else
    light += lamplight(position, normal);
#endif
    float mirror = saturate(dot(reflect(-toEye, normal), towardsSun));
    float glitter = (saturate((mirror - 0.9955) * 500.0) + pow(mirror, 40.0) * 0.12) * character.w * sun;
    vec3 seen = toneMapped(paint * paint * light * (1.0 - high.w * 0.25) + sunlight * glitter * 1.5);

    float grazing = 1.0 - saturate(dot(toEye, normal));
    float reflection = grazing * grazing * grazing * grazing * 0.7 * (1.0 - foam);
    seen = mix(seen, mix(high.rgb, haze, grazing * 0.8), reflection);

    float fog = fogAt(position, hazeOrigin, hazeShape, viewer.w);
    float opacity = max(saturate(0.36 + murk * 0.75 + reflection), foam) * saturate(depth * 40.0);
    result = vec4(mix(seen, haze, fog), opacity);
}
