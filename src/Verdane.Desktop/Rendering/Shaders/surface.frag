#include "view.glsl"
#include "light.glsl"

uniform sampler2D picture;
uniform vec4 overlay;
uniform vec4 emission; // w: glow
uniform vec3 finish;   // gloss, share of fog, 0 if it only adds light
uniform vec4 outlineColor;

in vec3 position;
in vec3 normal;
in vec4 color;
in vec2 uv;
in float glow;
in float cloudShade;
flat in vec4 flash;
flat in float presence;

out vec4 result;

// 0 inside a cone from the eye to the focus; 1 outside it, behind the focus or below its waist.
float clearOfFocus(float width)
{
    vec3 sight = focus.xyz - eye.xyz;
    float along = dot(position - eye.xyz, sight) / dot(sight, sight);
    float aside = distance(position, eye.xyz + sight * along) / (focus.w * max(along, 0.01));
    float inFront = saturate((1.0 - along) * length(sight) * 3.0 - 1.5) * saturate((position.y - focus.y) * 4.0);
    return 1.0 - saturate((width - aside) * 9.0) * inFront;
}

vec3 shaded(vec3 paint)
{
    vec3 albedo = paint * paint;
#ifdef LIT
    vec3 facing = normalize(normal);
    float sun = sunShare(position, facing) * cloudShade;

    // Eyes lose colour by moonlight, which also lets the blue of the night show on green and brown things.
    vec3 light = mix(albedo, vec3(brightness(albedo)), zenith.w * 0.55) * daylight(facing, sun);
    light += mix(albedo, vec3(brightness(albedo)), 0.25) * lamplight(position, facing) + albedo * (glow * emission.w * 2.0) + emission.rgb;
#ifdef GLOSSY
    float highlight = saturate(dot(facing, normalize(toSun.xyz + normalize(eye.xyz - position))));
    light += sunColor.rgb * (pow(highlight, 12.0 + finish.x * 50.0) * finish.x * sun * 0.7);
#endif
    return toneMapped(light);
#else
    return sqrt(min(albedo * emission.w + emission.rgb, 1.0));
#endif
}

void main()
{
    vec4 paint = color;
#ifdef TEXTURED
    paint *= texture(picture, uv);
#endif
#ifdef CUTOUT
    if (paint.a < 0.5) discard;
#endif
#ifdef DISSOLVING
    if (presence <= ditherThreshold(gl_FragCoord.xy)) discard;
#endif
#ifdef OBSTRUCTING
    if (clearOfFocus(1.0) <= ditherThreshold(gl_FragCoord.xy)) discard;
#endif

#if defined(OUTLINING)
    result = outlineColor;
#elif !defined(CASTING)
    vec3 seen = mix(shaded(mix(paint.rgb, overlay.rgb, overlay.a)), flash.rgb, flash.a);
#ifdef OBSTRUCTING
    // A dark rim tells the opening from the roof around it.
    seen *= 0.6 + 0.4 * clearOfFocus(1.07);
#endif
    seen = mix(seen, fogColor.rgb * finish.z, fogAt(position) * finish.y);
#ifdef BLENDED
    result = vec4(seen, paint.a * presence);
#else
    result = vec4(seen, 1.0);
#endif
#endif
}
