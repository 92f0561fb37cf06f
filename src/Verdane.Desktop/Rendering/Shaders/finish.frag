uniform sampler2D picture;

in vec2 uv;
flat in vec2 texel;
flat in vec4 fade;
flat in vec4 tint;

out vec4 result;

const vec3 weights = vec3(0.3, 0.56, 0.14);

vec3 at(vec2 offset)
{
    return textureLod(picture, uv + offset * texel, 0.0).rgb;
}

#ifdef SMOOTH_EDGES
flat in int looks;

// Looks along one diagonal of the pixel, then the other, and then along the edge that the two have found, which it blurs. Most pixels
// have no edge and are done after the first look. It is a loop because a software device skips nothing else.
vec3 sampled()
{
    const float faintest = 0.03;
    vec2 reach = vec2(0.3);
    float rising = 0.0;
    vec3 mean = vec3(0.0);
    for (int look = 0; look < looks; look++)
    {
        vec3 ahead = at(reach), behind = at(-reach);
        float change = dot(ahead - behind, weights);
        mean = (ahead + behind) * 0.5;
        if (look == 0 && abs(change) < faintest) break;

        vec2 along = vec2(change - rising, change + rising);
        float contrast = max(abs(along.x), abs(along.y));
        along *= min(contrast * 20.0, 1.0) / (contrast + 1e-4) * 0.6;
        reach = look == 0 ? vec2(0.3, -0.3) : along;
        rising = change;
    }

    return mean;
}
#else
vec3 sampled()
{
    return at(vec2(0.0));
}
#endif

void main()
{
    vec3 color = sampled();
#ifdef FILTERED
    color = mix(color, vec3(dot(color, weights)), tint.w) * tint.rgb;
    color = mix(color, fade.rgb, fade.a);
#endif
    result = vec4(color, 1.0);
}
