// The share of lighting that has to be done for every pixel: shadows, pools of lamplight and tone mapping.
#if SHADOW_TAPS > 0
uniform sampler2DShadow shadowMap;

float shadowTap(vec3 place, float right, float up)
{
    return textureLod(shadowMap, place + vec3(right, up, 0.0) * shadowShape.x, 0.0);
}
#endif

float sunShare(vec3 place)
{
#if SHADOW_TAPS > 0
#if SHADOW_TAPS == 1
    return textureLod(shadowMap, place, 0.0);
#elif SHADOW_TAPS == 4
    return (shadowTap(place, -0.9, 0.4) + shadowTap(place, 0.4, 0.9)
        + shadowTap(place, 0.9, -0.4) + shadowTap(place, -0.4, -0.9)) / 4.0;
#else
    float lit = 0.0;
    for (int tap = 0; tap < 9; tap++)
    {
        lit += shadowTap(place, float(tap % 3 - 1) * 1.3, float(tap / 3 - 1) * 1.3) / 9.0;
    }

    return lit;
#endif
#else
    return 1.0;
#endif
}

#ifdef POOLED
uniform sampler2D poolMap;

vec3 pooledLamplight(vec2 place)
{
    vec3 stored = textureLod(poolMap, place, 0.0).rgb;
    return stored * stored * BRIGHTEST_POOL;
}
#endif

// Leaves the darker tones as they were painted and rolls the bright ones off. Rolling each channel off alone would turn sunlit
// sand yellow, so bright colours keep their hue, and only what is far too bright pales towards white.
vec3 toneMapped(vec3 light)
{
    const float knee = 0.55;
    vec4 channels = vec4(light, max(max(light.r, light.g), max(light.b, 1e-5)));
    vec4 excess = max(channels - knee, 0.0);
    vec4 rolled = min(channels, knee) + (1.0 - knee) * excess / (excess + 1.0 - knee);
    return sqrt(max(mix(light * (rolled.w / channels.w), rolled.rgb, saturate(excess.w * 0.6)), 0.0));
}
