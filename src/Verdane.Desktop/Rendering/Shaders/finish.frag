uniform sampler2D picture;

in vec2 uv;
flat in vec2 texel;
flat in vec4 fade;
flat in vec4 tint;
flat in vec4 vignette;

out vec4 result;

const vec3 weights = vec3(0.3, 0.56, 0.14);

vec3 at(vec2 offset)
{
    return textureLod(picture, uv + offset * texel, 0.0).rgb;
}

#ifdef SMOOTH_EDGES
float lightnessAt(float right, float up)
{
    return dot(at(vec2(right, up)), weights);
}

// Finds the direction of an edge from the four corners of the pixel, and blurs along it only.
vec3 sampled()
{
    float rising = lightnessAt(0.5, 0.5) - lightnessAt(-0.5, -0.5);
    float falling = lightnessAt(0.5, -0.5) - lightnessAt(-0.5, 0.5);
    vec2 along = vec2(falling - rising, rising + falling);
    float contrast = max(abs(along.x), abs(along.y));
    along *= min(contrast * 14.0, 1.0) / (contrast + 1e-4) * 0.6;
    return (at(along) + at(-along)) * 0.5;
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
    color = mix(color, vec3(dot(color, weights)), tint.w) * tint.rgb;
    color = mix(color, vignette.rgb, vignette.a * smoothstep(0.25, 0.75, length(uv - 0.5)));
    result = vec4(mix(color, fade.rgb, fade.a), 1.0);
}
