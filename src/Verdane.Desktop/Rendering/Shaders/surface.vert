#include "view.glsl"
#include "light.glsl"

layout(location = 0) in vec3 vertexPosition;
layout(location = 1) in vec3 vertexNormal;
layout(location = 2) in vec4 vertexColor;
layout(location = 3) in vec2 glowAndSway;
layout(location = 4) in vec2 vertexUv;
layout(location = 5) in vec4 boneIndices;
layout(location = 6) in vec4 boneWeights;
layout(location = 7) in mat3x4 instanceToWorld;
layout(location = 10) in vec4 instanceTint;
layout(location = 11) in vec4 instanceFlash;
layout(location = 12) in float firstBone;

uniform vec4 materialColor;
uniform vec4 uvTransform;
uniform vec2 swaying; // strength, 1 / the distance at which it has sunk
uniform vec2 reach;
uniform vec4 overlay;
uniform vec4 emission; // w: glow
uniform vec4 finish;   // gloss, share of fog, 0 if it only adds light, standing water
uniform vec4 outlineColor;

// Faces are flat, so nearly all of the lighting is done here. Each of the three lights is as the surface gives it back.
out vec4 steadyLight; // w: opacity
out vec3 sunLight;
out vec3 lampLight;   // for each unit of lamplight
out vec4 veil;        // flash and fog; w: the share of the surface that shows through them
out vec3 shadowPlace;
out vec2 poolPlace;
out vec3 position;
out vec3 normal;
out vec2 uv;
flat out vec3 emitted;
flat out float presence;
#if defined(OBSTRUCTING) && defined(WINDY)
flat out vec2 thinning; // how much of the crown goes, and from what height on; or -1 for what is around the eyes
#elif defined(OBSTRUCTING)
flat out float opening; // its radius at the focus
#endif

#ifdef GROUND
out vec4 puddle; // the sky in it; w: up to what height of the grain the water stands
out vec2 cloudPlace; // which part of the clouds is seen in it
#endif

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

vec3 blown(vec3 point)
{
    vec4 wave = waves(point.x * vec4(0.05, 0.013, 0.31, 0.23) + point.z * vec4(0.03, 0.021, 0.17, -0.37)
        - eye.w * vec4(0.3, 0.11, 0.62, 0.75));
    float gust = 0.25 + 0.35 * wave.x + 0.25 * wave.y;
    point.xz += (weather.xy * gust + wave.zw * 0.2 * length(weather.xy)) * (glowAndSway.y * swaying.x);
    point.y -= glowAndSway.y * saturate(distance(point, eye.xyz) * swaying.y * 4.0 - 3.0);
    return point;
}

#if defined(WINDY) && !defined(OBSTRUCTING)
// How much a fire has left of what grows here: 1 is nothing but stubble.
float burnt(vec3 place)
{
    float share = 0.0;
    for (int i = 0; i < int(ambientGround.w); i++)
    {
        share = max(share, saturate((burntPatches[i].w - distance(place, burntPatches[i].xyz)) * 1.6));
    }
    return share;
}
#endif

float shadeOfClouds(vec2 place)
{
    place -= eye.w * vec2(1.1, 0.7);
    vec4 wave = waves(place.x * vec4(0.011, -0.007, 0.023, 0.004) + place.y * vec4(0.005, 0.013, -0.017, 0.029));
    float cloud = saturate(dot(wave, vec4(0.4, 0.4, 0.25, 0.2)) + weather.z * 2.0 - 0.8);
    return 1.0 - cloud * min(weather.z, 0.5) * 0.8;
}

// A tree thins out as a whole: a hole in a crown leaves pieces that hang in the air.
float thinned(vec3 crown)
{
    vec3 sight = focus.xyz - eye.xyz;
    float along = saturate(dot(crown - eye.xyz, sight) / dot(sight, sight));
    float gap = distance(crown, eye.xyz + sight * along) - 2.4;
    return saturate(1.0 - gap * 1.5) * saturate(focus.w);
}

// The cofactors carry normals through stretching; the determinant's sign carries them through mirroring.
vec3 normalInWorld(mat3x4 toWorld)
{
    vec3 x = toWorld[0].xyz, y = toWorld[1].xyz, z = toWorld[2].xyz;
    vec3 turned = normalize(vertexNormal * mat3(cross(y, z), cross(z, x), cross(x, y))) * sign(dot(x, cross(y, z)));
    return vertexNormal == vec3(0.0) ? vec3(0.0, 1.0, 0.0) : turned;
}

#ifdef GROUND
// Low, so that even a puddle shows where one ends, and lower for eyes near the ground, to whom they would shrink to stripes.
const float CLOUD_HEIGHT = 30.0;

// Rain darkens the ground, and stands where that is bare, firm and level.
vec3 soaked(vec3 paint, float firmness)
{
    float wetness = ambientSky.w;
    float bare = 1.0 - saturate((paint.g - max(paint.r, paint.b)) * 10.0);
    vec3 sight = position - eye.xyz;
    float grazing = 1.0 - saturate(-normalize(sight).y);
    vec3 sky = mix(zenith.rgb, fogColor.rgb, max(grazing, weather.z * 0.9)); // Clouds hide the blue.
    float overhead = 0.07 + 0.25 * weather.z * (1.0 - zenith.w); // Clouds are bright by day, also straight above.
    puddle.rgb = sky * sky * ((overhead + 0.6 * grazing * grazing) * (1.0 + 3.0 * zenith.w));
    puddle.rgb += ambientSky.rgb * (zenith.w * (0.4 - 0.26 * weather.z)); // The glow of the night, or it would be a hole in the road.
    float rain = wetness * (2.0 - wetness) * bare * firmness * saturate(normal.y * 25.0 - 23.9) * 0.36;
    puddle.w = max(rain, finish.w * firmness);
    cloudPlace = position.xz - eye.w * vec2(1.1, 0.7) + sight.xz * (CLOUD_HEIGHT / max(-sight.y, 10.0));
    return paint * (1.0 - wetness * (0.06 + 0.1 * bare));
}
#endif

// What shines by itself: by its own light, or below zero by that of the sky behind it.
vec3 glowing(float glow)
{
    return glow < 0.0 ? fogColor.rgb * fogColor.rgb * -glow : vec3(glow * emission.w * 2.0);
}

void light(vec3 albedo)
{
    // Eyes lose colour by moonlight, which also lets the blue of the night show on green and brown things.
    vec3 byDay = mix(albedo, vec3(brightness(albedo)), zenith.w * 0.55);
    vec3 sun = byDay * sunward(normal, toSun.xyz);
#ifdef GLOSSY
    float highlight = saturate(dot(normal, normalize(toSun.xyz + normalize(eye.xyz - position))));
    sun += pow(highlight, 12.0 + finish.x * 50.0) * finish.x * 0.7;
#endif
    sun *= sunColor.rgb * shadeOfClouds(position.xz);
    shadowPlace = placeInShadows(position, normal);
    sunLight = sun * shadowsAt(shadowPlace);
    steadyLight.rgb = byDay * skylight(normal) + (sun - sunLight) + albedo * glowing(glowAndSway.x);
    lampLight = mix(albedo, vec3(brightness(albedo)), 0.25);
#ifdef POOLED
    lampLight *= 0.8 + 0.2 * normal.y;
#endif
    poolPlace = placeInPools(position, normal);
}

void main()
{
    mat3x4 toWorld = meshToWorld();
    position = vec4(vertexPosition, 1.0) * toWorld;
#ifdef WINDY
    position = blown(position);
#ifndef OBSTRUCTING
    float burn = burnt(position);
    position.y -= min(glowAndSway.y, 0.4) * burn * 0.6;
#endif
#endif
#ifdef GROUND
    uv = position.xz * uvTransform.xy;
#else
    uv = vertexUv * uvTransform.xy + uvTransform.zw;
#endif
    presence = instanceTint.a;
    vec4 color = vertexColor * materialColor * vec4(instanceTint.rgb * (255.0 / 128.0), 1.0);
    vec3 paint = mix(color.rgb, overlay.rgb, overlay.a);
#if defined(WINDY) && !defined(OBSTRUCTING)
    paint = mix(paint, vec3(0.14, 0.12, 0.11), burn * 0.92);
#endif
    steadyLight = vec4(paint * paint * emission.w, color.a);
#ifdef LIT
    normal = normalInWorld(toWorld);
#ifdef GROUND
    paint = soaked(paint, color.a);
#endif
    light(paint * paint);
#endif
#ifdef TEXTURED
    emitted = emission.rgb;
#else
    steadyLight.rgb += emission.rgb;
#endif

#ifdef OBSTRUCTING
    vec3 root = vec3(toWorld[0].w, toWorld[1].w, toWorld[2].w);
#ifdef WINDY
    thinning = focus.w < 0.0 ? vec2(-1.0) : vec2(thinned(root + vec3(0.0, 4.0, 0.0)), root.y + 1.9);
#else
    vec2 beyond = abs(root.xz - obstacles.xy) - obstacles.zw;
    opening = focus.w * saturate(1.0 - 4.0 * max(beyond.x, beyond.y));
#endif
#endif

#ifdef OUTLINING
    veil = outlineColor;
#else
    float fog = fogAt(position, focus.xyz, fogShape, eye.w) * finish.y;
    veil = vec4(mix(instanceFlash.rgb * instanceFlash.a, fogColor.rgb * finish.z, fog), (1.0 - instanceFlash.a) * (1.0 - fog));
#endif

#ifdef CASTING
    gl_Position = worldToShadow * vec4(position, 1.0);
#else
    gl_Position = worldToClip * vec4(position, 1.0);
#endif
#ifdef OUTLINING
    float around = radians(45.0) * float(gl_InstanceID);
    gl_Position.xy += vec2(cos(around), sin(around)) * reach * gl_Position.w;

    // From above, the ground that a thing stands on is not to hide the line around its foot.
    vec4 nearer = worldToClip * vec4(position + normalize(eye.xyz - position) * (focus.w < 0.0 ? 0.0 : 0.7), 1.0);
    gl_Position.z = nearer.z / nearer.w * gl_Position.w;
#endif
}
