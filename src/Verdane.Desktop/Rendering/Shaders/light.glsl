// The light that falls on a point. Amounts of light are the squares of colours.
vec3 skylight(vec3 normal)
{
    return mix(ambientGround.rgb, ambientSky.rgb, normal.y * 0.5 + 0.5) + fillColor.rgb * saturate(dot(normal, toFill.xyz));
}

// A little wrap keeps flat ground glowing under a low sun. What the light only grazes gets less, since shadows are ragged there.
float sunward(vec3 normal, vec3 towardsSun)
{
    float facing = saturate(dot(normal, towardsSun));
    return facing * (1.3 - 0.3 * facing) * saturate(facing * 3.5);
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

// To eyes in the scene, hands close to a lamp would be brighter by it than at noon. From above, its glare shows where it is.
vec3 softened(vec3 lamps)
{
    if (focus.w >= 0.0) return lamps;
    const float knee = 0.5;
    float most = max(max(lamps.r, lamps.g), max(lamps.b, 1e-5));
    float excess = max(most - knee, 0.0);
    return lamps * ((min(most, knee) + (1.0 - knee) * excess / (excess + 1.0 - knee)) / most);
}

// The most light that the map of lamp pools can hold.
const float BRIGHTEST_POOL = 4.0;

// An upright face looks a step ahead of itself, and so is brighter on the side of the lamp.
vec2 placeInPools(vec3 position, vec3 normal)
{
    return (position.xz + normal.xz * 0.9 - poolArea.xy) * poolArea.z + 0.5;
}

// Stepping off the surface by about the filter's reach keeps it from shading itself.
vec3 placeInShadows(vec3 position, vec3 normal)
{
    vec3 clip = (worldToShadow * vec4(position + normal * shadowShape.y * (SHADOW_TAPS > 4 ? 2.2 : 1.6), 1.0)).xyz;
    return clip * 0.5 + vec3(0.5, 0.5, 0.5 - shadowShape.y * shadowShape.z * 0.5);
}

// Shadows fade out towards the edge of their map.
float shadowsAt(vec3 place)
{
    return saturate(14.0 - max(abs(place.x - 0.5), abs(place.y - 0.5)) * 28.0) * shadowShape.w;
}

// A smooth wave from -1 to 1 with a period of one, far cheaper than a sine on a software device.
vec4 waves(vec4 phase)
{
    vec4 ramp = abs(fract(phase) * 2.0 - 1.0);
    return ramp * ramp * (6.0 - 4.0 * ramp) - 1.0;
}

// Thick fog drifts past in banks, and leaves the surroundings of whoever the view is about clear.
float fogAt(vec3 place, vec3 origin, vec4 shape, float seconds)
{
    vec4 bank = waves(place.x * vec4(0.023, -0.011, 0.031, 0.007) + place.z * vec4(0.009, 0.027, -0.019, 0.038)
        - seconds * vec4(0.021, 0.013, 0.009, 0.017));
    float away = distance(place, origin);
    away *= 1.0 + dot(bank, vec4(0.16, 0.16, 0.12, 0.1)) * saturate(shape.y * 50.0 - 0.4);
    return max(saturate((away - shape.x) * shape.y), 1.0 - exp(-away * (shape.z + away * shape.w)));
}
