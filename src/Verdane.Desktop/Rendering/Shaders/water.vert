#include "view.glsl"
#include "light.glsl"

uniform vec3 center;
uniform vec2 size;
uniform vec4 bedMapping;
uniform float bedLevel;
uniform vec3 shallowColor;
uniform vec3 deepColor;
uniform vec4 waterCharacter;

out vec3 position;
out vec3 shadowPlace;
out vec2 bedPlace;
out vec2 poolPlace;
flat out vec4 viewer;    // w: seconds
flat out vec4 shallow;   // w: height over the bed's level
flat out vec4 deep;      // w: strength of shadows
flat out vec4 character; // 1 / clarity, ripples, foam, gloss
flat out vec3 ambient;
flat out vec3 towardsSun;
flat out vec3 sunlight;
flat out vec4 high;      // w: night
flat out vec3 haze;
flat out vec4 hazeShape;
flat out vec3 hazeOrigin;

void main()
{
    const vec3 level = vec3(0.0, 1.0, 0.0);
    vec2 corner = (vec2(gl_VertexID & 1, gl_VertexID >> 1) - 0.5) * size;
    position = center + vec3(corner.x, 0.0, corner.y);
    gl_Position = worldToClip * vec4(position, 1.0);
    shadowPlace = placeInShadows(position, level);
    bedPlace = position.xz * bedMapping.xy + bedMapping.zw;
    poolPlace = placeInPools(position, level);

    viewer = eye;
    shallow = vec4(shallowColor, center.y - bedLevel);
    deep = vec4(deepColor, shadowShape.w);
    character = waterCharacter;
    ambient = skylight(level);
    towardsSun = sunInSky.xyz;
    sunlight = sunColor.rgb;
    high = zenith;
    haze = fogColor.rgb;
    hazeShape = fogShape;
    hazeOrigin = focus.xyz;
}
