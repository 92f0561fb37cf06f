#include "view.glsl"

uniform vec3 center;
uniform vec2 size;

out vec3 position;

void main()
{
    vec2 corner = (vec2(gl_VertexID & 1, gl_VertexID >> 1) - 0.5) * size;
    position = center + vec3(corner.x, 0.0, corner.y);
    gl_Position = worldToClip * vec4(position, 1.0);
}
