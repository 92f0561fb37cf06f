// Each quad is the ten vectors of UiQuad, and makes six corners.
uniform samplerBuffer quads;
uniform mat4 toClip;

out vec2 source;
out vec2 onCanvas;
out vec2 inQuad;
out vec4 color;
flat out vec3 traits; // kind, clip radius, softness
flat out vec4 border;
flat out vec4 clip;
flat out vec4 form;
flat out vec3 sector;

// Draws no more of an upright quad than its clip shows: a map is far larger than the window onto it.
vec2 cropped(vec2 corner, vec4 origin, vec4 across, vec4 up)
{
    const float edge = 1.0;
    vec2 size = vec2(across.x, up.y);
    if (across.y != 0.0 || up.x != 0.0 || size.x == 0.0 || size.y == 0.0)
        return corner;

    vec2 least = (clip.xy - edge - origin.xy) / size;
    vec2 most = (clip.zw + edge - origin.xy) / size;
    return clamp(corner, min(least, most), max(least, most));
}

void main()
{
    int first = gl_VertexID / 6 * 10;
    int number = gl_VertexID % 6;

    vec4 origin = texelFetch(quads, first);
    vec4 across = texelFetch(quads, first + 1);
    vec4 up = texelFetch(quads, first + 2);
    clip = texelFetch(quads, first + 7);
    vec2 corner = cropped(vec2((0x16 >> number) & 1, (0x34 >> number) & 1), origin, across, up);
    vec4 sampled = texelFetch(quads, first + 3);
    vec3 position = origin.xyz + across.xyz * corner.x + up.xyz * corner.y;

    source = mix(sampled.xy, sampled.zw, corner);
    onCanvas = position.xy;
    inQuad = corner - 0.5;
    color = mix(texelFetch(quads, first + 5), texelFetch(quads, first + 4), corner.y);
    traits = vec3(origin.w, across.w, up.w);
    border = texelFetch(quads, first + 6);
    form = texelFetch(quads, first + 8);
    sector = texelFetch(quads, first + 9).xyz;
    gl_Position = toClip * vec4(position, 1.0);
}
