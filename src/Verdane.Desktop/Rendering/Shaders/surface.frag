#include "view.glsl"
#include "light.glsl"
#include "shading.glsl"

uniform sampler2D picture;

in vec4 steadyLight;
in vec3 sunLight;
in vec3 lampLight;
in vec4 veil;
in vec3 shadowPlace;
in vec2 poolPlace;
in vec3 position;
in vec3 normal;
in vec2 uv;
flat in vec3 emitted;
flat in float presence;
#ifdef GROUND
in vec4 puddle;
in vec2 cloudPlace;
#endif
#if defined(OBSTRUCTING) && defined(WINDY)
flat in vec2 thinning;
#elif defined(OBSTRUCTING)
flat in float opening;
#endif

out vec4 result;

#if defined(OBSTRUCTING) && defined(WINDY)
float remaining()
{
    return thinning.x < 0.0
        ? saturate((distance(position, eye.xyz) + focus.w) * 1.4 + 1.0)
        : 1.0 - 0.8 * thinning.x * saturate((position.y - thinning.y) * 1.5);
}
#elif defined(OBSTRUCTING)
// 0 inside a cone from the eye to the focus; 1 outside it, behind the focus or below its waist.
float clearOfFocus(float width)
{
    vec3 sight = focus.xyz - eye.xyz;
    float along = dot(position - eye.xyz, sight) / dot(sight, sight);
    float aside = distance(position, eye.xyz + sight * along) / max(opening * along, 0.01);
    float inFront = saturate((1.0 - along) * length(sight) * 3.0 - 1.5) * saturate((position.y - focus.y) * 4.0);
    return 1.0 - saturate((width - aside) * 30.0) * inFront;
}

float remaining()
{
    return clearOfFocus(1.0);
}
#endif

vec3 reflected()
{
#if !defined(LIT)
    return steadyLight.rgb;
#elif defined(POOLED)
    return steadyLight.rgb + sunLight * sunShare(shadowPlace) + lampLight * pooledLamplight(poolPlace);
#else
    return steadyLight.rgb + sunLight * sunShare(shadowPlace) + lampLight * softened(lamplight(position, normalize(normal)));
#endif
}

#ifdef GROUND
// Water has a margin of damp ground, and mirrors the clouds in broad, soft patches of blue.
vec3 flooded(vec3 ground, float depth)
{
    float damp = saturate(depth * 7.0 + 0.6);
    float water = saturate(depth * 60.0);
    vec4 wave = waves(cloudPlace.x * vec4(0.031, -0.043, 0.083, 0.12) + cloudPlace.y * vec4(0.037, 0.029, -0.061, 0.094));
    float cloud = saturate(dot(wave, vec4(0.5, 0.45, 0.3, 0.25)) + 0.5);
    return ground * (1.0 - 0.3 * damp - 0.45 * water) + puddle.rgb * vec3(0.72, 0.95, 1.15) * (water * (0.45 + 0.55 * cloud));
}
#endif

void main()
{
    vec4 light = vec4(reflected(), steadyLight.a);
#ifdef TEXTURED
    vec4 texel = texture(picture, uv);
#ifdef GROUND
    float shade = mix(texel.g, texel.r, light.a);
    light.rgb = flooded(light.rgb * (shade * shade), puddle.w - texel.a);
#else
    light = vec4(light.rgb * texel.rgb * texel.rgb + emitted, light.a * texel.a);
#endif
#endif
#ifdef DISSOLVING
    if (presence <= ditherThreshold(gl_FragCoord.xy)) discard;
#endif
#ifdef OBSTRUCTING
    if (remaining() <= ditherThreshold(gl_FragCoord.xy)) discard;
#endif

#if defined(OUTLINING)
    result = veil;
#elif !defined(CASTING)
#ifdef LIT
    vec3 seen = toneMapped(light.rgb);
#else
    vec3 seen = sqrt(clamp(light.rgb, 0.0, 1.0));
#endif
#if defined(OBSTRUCTING) && !defined(WINDY)
    // A dark rim tells the opening from the roof around it.
    seen *= 0.6 + 0.4 * clearOfFocus(1.07);
#endif
#ifdef BLENDED
    result = vec4(seen * veil.a + veil.rgb, light.a * presence);
#else
    result = vec4(seen * veil.a + veil.rgb, 1.0);
#endif
#endif
}
