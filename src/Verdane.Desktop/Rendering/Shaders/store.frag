// Gives a drawn picture the form of any other texture: top row first, and alpha not multiplied in.
uniform sampler2D picture;

in vec2 uv;
out vec4 result;

void main()
{
    vec4 drawn = textureLod(picture, vec2(uv.x, 1.0 - uv.y), 0.0);
    float coverage = max(drawn.a, max(drawn.r, max(drawn.g, drawn.b)));
    result = vec4(drawn.rgb / max(coverage, 1e-4), coverage);
}
