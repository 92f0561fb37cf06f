#include "view.glsl"

layout(location = 0) in vec3 vertexPosition;
layout(location = 1) in vec3 vertexNormal;
layout(location = 2) in vec4 uvGlowSway;
layout(location = 3) in vec4 vertexColor;
layout(location = 4) in vec4 boneIndices;
layout(location = 5) in vec4 boneWeights;
layout(location = 6) in mat3x4 instanceToWorld;
layout(location = 9) in vec4 instanceTint;
layout(location = 10) in vec4 instanceFlash;
layout(location = 11) in float firstBone;

uniform vec4 materialColor;
uniform vec4 uvTransform;
uniform vec2 swaying; // strength, 1 / the distance at which it has sunk
uniform vec2 reach;

out vec3 position;
out vec3 normal;
out vec4 color;
out vec2 uv;
out float glow;
out float cloudShade;
flat out vec4 flash;
flat out float presence;

#if BONES > 0
uniform samplerBuffer bones;

mat3x4 bone(float index)
{
    int row = int(firstBone + index) * 3;
    return mat3x4(texelFetch(bones, row), texelFetch(bones, row + 1), texelFetch(bones, row + 2));
}
#endif

mat3x4 meshToWorld()
{
#if BONES == 0
    return instanceToWorld;
#elif BONES == 1
    return bone(boneIndices.x);
#else
    // Rounded to bytes the weights no longer add up to one, which far from the origin would be a shift of metres.
    vec4 weights = boneWeights / dot(boneWeights, vec4(1.0));
    mat3x4 sum = bone(boneIndices.x) * weights.x + bone(boneIndices.y) * weights.y;
#if BONES > 2
    sum += bone(boneIndices.z) * weights.z + bone(boneIndices.w) * weights.w;
#endif
    return sum;
#endif
}

// A smooth wave from -1 to 1 with a period of one, far cheaper than a sine on a software device.
vec4 waves(vec4 phase)
{
    vec4 ramp = abs(fract(phase) * 2.0 - 1.0);
    return ramp * ramp * (6.0 - 4.0 * ramp) - 1.0;
}

vec3 blown(vec3 point)
{
    vec4 wave = waves(point.x * vec4(0.05, 0.013, 0.31, 0.23) + point.z * vec4(0.03, 0.021, 0.17, -0.37)
        - eye.w * vec4(0.3, 0.11, 0.62, 0.75));
    float gust = 0.25 + 0.35 * wave.x + 0.25 * wave.y;
    point.xz += (weather.xy * gust + wave.zw * 0.2 * length(weather.xy)) * (uvGlowSway.w * swaying.x);
    point.y -= uvGlowSway.w * saturate(distance(point, eye.xyz) * swaying.y * 4.0 - 3.0);
    return point;
}

float shadeOfClouds(vec2 place)
{
    place -= eye.w * vec2(1.1, 0.7);
    vec4 wave = waves(place.x * vec4(0.011, -0.007, 0.023, 0.004) + place.y * vec4(0.005, 0.013, -0.017, 0.029));
    float cloud = saturate(dot(wave, vec4(0.4, 0.4, 0.25, 0.2)) + weather.z * 2.0 - 0.8);
    return 1.0 - cloud * min(weather.z, 0.5) * 0.8;
}

void main()
{
    mat3x4 toWorld = meshToWorld();
    position = vec4(vertexPosition, 1.0) * toWorld;
#ifdef WINDY
    position = blown(position);
#endif
    uv = uvGlowSway.xy * uvTransform.xy + uvTransform.zw;
    color = vertexColor * materialColor * vec4(instanceTint.rgb * (255.0 / 128.0), 1.0);
    presence = instanceTint.a;
    flash = instanceFlash;
    glow = uvGlowSway.z;

#ifdef LIT
    // The cofactors carry normals through stretching; the determinant's sign carries them through mirroring.
    vec3 x = toWorld[0].xyz, y = toWorld[1].xyz, z = toWorld[2].xyz;
    normal = normalize(vertexNormal * mat3(cross(y, z), cross(z, x), cross(x, y))) * sign(dot(x, cross(y, z)));
    normal = vertexNormal == vec3(0.0) ? vec3(0.0, 1.0, 0.0) : normal;
    cloudShade = shadeOfClouds(position.xz);
#endif

#ifdef CASTING
    gl_Position = worldToShadow * vec4(position, 1.0);
#else
    gl_Position = worldToClip * vec4(position, 1.0);
#endif
#ifdef OUTLINING
    float around = radians(45.0) * float(gl_InstanceID);
    gl_Position.xy += vec2(cos(around), sin(around)) * reach * gl_Position.w;
#endif
}
