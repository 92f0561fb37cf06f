uniform vec2 texelSize;
uniform vec4 fadeColor;
uniform vec4 tintAndGreyscale;
uniform int mostLooks;

out vec2 uv;
flat out vec2 texel;
flat out vec4 fade;
flat out vec4 tint; // w: greyscale
flat out int looks;

void main()
{
    uv = vec2(gl_VertexID & 1, gl_VertexID >> 1) * 2.0;
    gl_Position = vec4(uv * 2.0 - 1.0, 1.0, 1.0);
    texel = texelSize;
    fade = fadeColor;
    tint = tintAndGreyscale;
    looks = mostLooks;
}
