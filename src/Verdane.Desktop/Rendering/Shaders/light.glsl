// Light, shadow, tone mapping and fog. Amounts of light are the squares of colours.
#if SHADOW_TAPS > 0
uniform sampler2DShadow shadowMap;

float shadowTap(vec3 place, float right, float up)
{
    return textureLod(shadowMap, place + vec3(right, up, 0.0) * shadowShape.x, 0.0);
}
#endif

float sunShare(vec3 position, vec3 normal)
{
#if SHADOW_TAPS > 0
    // Stepping off the surface by about the filter's reach keeps it from shading itself.
    vec3 clip = (worldToShadow * vec4(position + normal * shadowShape.y * (SHADOW_TAPS > 4 ? 1.8 : 1.2), 1.0)).xyz;
    vec3 place = clip * 0.5 + vec3(0.5, 0.5, 0.5 - shadowShape.y * shadowShape.z * 0.5);
#if SHADOW_TAPS == 1
    float lit = shadowTap(place, 0.0, 0.0);
#elif SHADOW_TAPS == 4
    float lit = (shadowTap(place, -0.9, 0.4) + shadowTap(place, 0.4, 0.9)
        + shadowTap(place, 0.9, -0.4) + shadowTap(place, -0.4, -0.9)) / 4.0;
#else
    float lit = 0.0;
    for (int tap = 0; tap < 9; tap++)
    {
        lit += shadowTap(place, float(tap % 3 - 1) * 1.3, float(tap / 3 - 1) * 1.3) / 9.0;
    }
#endif
    float inside = saturate((1.0 - max(abs(clip.x), abs(clip.y))) * 14.0) * step(clip.z, 1.0);
    return mix(1.0, lit, inside * shadowShape.w);
#else
    return 1.0;
#endif
}

vec3 daylight(vec3 normal, float sun)
{
    // A little wrap keeps flat ground glowing under a low sun.
    float facing = saturate(dot(normal, toSun.xyz));
    return mix(ambientGround.rgb, ambientSky.rgb, normal.y * 0.5 + 0.5)
        + sunColor.rgb * (facing * (1.3 - 0.3 * facing) * sun)
        + fillColor.rgb * saturate(dot(normal, toFill.xyz));
}

vec3 lamplight(vec3 position, vec3 normal)
{
    vec3 sum = vec3(0.0);
    for (int i = 0; i < int(weather.w); i++)
    {
        vec3 toLight = pointLights[i].place.xyz - position;
        float squared = dot(toLight, toLight) + 1e-4;
        toLight *= inversesqrt(squared);
        float reach = squared * pointLights[i].place.w;
        float falloff = saturate(1.0 - reach);
        float beam = saturate(dot(pointLights[i].beam, vec4(toLight, 1.0)));
        float facing = saturate(dot(normal, toLight) * 0.7 + 0.3);
        sum += pointLights[i].color.rgb * (1.8 * falloff * falloff / (1.0 + 10.0 * reach) * beam * facing);
    }
    return sum;
}

// Leaves the darker tones as they were painted and rolls the bright ones off. Rolling each channel off alone would turn sunlit
// sand yellow, so bright colours keep their hue, and only what is far too bright pales towards white.
vec3 toneMapped(vec3 light)
{
    const float knee = 0.55;
    vec4 channels = vec4(light, max(max(light.r, light.g), max(light.b, 1e-5)));
    vec4 excess = max(channels - knee, 0.0);
    vec4 rolled = min(channels, knee) + (1.0 - knee) * excess / (excess + 1.0 - knee);
    return sqrt(mix(light * (rolled.w / channels.w), rolled.rgb, saturate(excess.w * 0.6)));
}

float fogAt(vec3 position)
{
    float away = distance(position, eye.xyz);
    return max(saturate((away - fogShape.x) * fogShape.y), 1.0 - exp(-away * (fogShape.z + away * fogShape.w)));
}
