uniform sampler2D picture;
uniform sampler2D atlas;
uniform float atlasReach;

in vec2 source;
in vec2 onCanvas;
in vec2 inQuad;
in vec4 color;
flat in vec3 traits;
flat in vec4 border;
flat in vec4 clip;
flat in vec4 form;
flat in vec3 sector;

out vec4 result;

const float TURN = 6.2831853;

// Light text on a dark ground looks thinner than it is.
const float EMBOLDEN = 0.08;

float depthInBox(vec2 point, vec2 halfSize, float radius)
{
    vec2 beyond = abs(point) - halfSize + radius;
    return radius - length(max(beyond, 0.0)) - min(max(beyond.x, beyond.y), 0.0);
}

float coverage(float depth, float pixel, float softness)
{
    return softness > 0.0 ? smoothstep(-softness, softness, depth) : clamp(depth / pixel + 0.5, 0.0, 1.0);
}

vec4 box(float pixel)
{
    float depth = depthInBox(source, form.xy, form.z) * (1.0 - 2.0 * sector.z);
    float edge = form.w > 0.0 ? border.a * (1.0 - coverage(depth - form.w, pixel, 0.0)) : 0.0;
    float alpha = edge + color.a * (1.0 - edge);
    return vec4(mix(color.rgb, border.rgb, edge / max(alpha, 1e-4)), alpha * coverage(depth, pixel, traits.z));
}

vec4 shape(float pixel)
{
    float depth = (textureLod(atlas, source / vec2(textureSize(atlas, 0)), 0.0).r * 2.0 - 1.0) * atlasReach;
    pixel = min(pixel, atlasReach);
    return vec4(color.rgb, color.a * coverage(depth + form.w + EMBOLDEN * pixel, pixel, traits.z));
}

float inSector(float pixel)
{
    float turned = fract(atan(inQuad.x, inQuad.y) / TURN - sector.x);
    return coverage((sector.y - turned) * TURN * length(inQuad), pixel, 0.0);
}

float pixelSize(vec2 varyingPoint)
{
    return max(length(vec4(dFdx(varyingPoint), dFdy(varyingPoint))) * 0.7071, 1e-6);
}

void main()
{
    vec2 changeX = dFdx(source);
    vec2 changeY = dFdy(source);
    float sourcePixel = pixelSize(source);
    float canvasPixel = pixelSize(onCanvas);
    float quadPixel = pixelSize(inQuad);

#ifdef ONLY_KIND
    const float kind = ONLY_KIND;
    const bool isWhole = true;
#else
    float kind = traits.x;
    bool isWhole = sector.y >= 1.0;
#endif

    if (kind < 0.5)
        result = box(sourcePixel);
    else if (kind < 1.5)
        result = shape(sourcePixel);
    else
        result = color * textureGrad(picture, vec2(source.x, 1.0 - source.y), changeX, changeY);

    if (!isWhole)
        result.a *= inSector(quadPixel);

    if (clip.x > -1e5)
    {
        vec2 halfSize = (clip.zw - clip.xy) * 0.5;
        float radius = clamp(traits.y, 0.0, max(0.0, min(halfSize.x, halfSize.y)));
        result.a *= coverage(depthInBox(onCanvas - clip.xy - halfSize, halfSize, radius), canvasPixel, 0.0);
    }
}
