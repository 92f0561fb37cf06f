// What every shader knows about the view. ViewBlock.cs writes these fields in this order.
// On a software device a uniform costs a fragment shader ten times what a flat input does, so the vertex shaders hand them on.
struct PointLight
{
    vec4 place; // w: 1 / range squared
    vec4 color;
    vec4 beam;
};

layout(std140) uniform View
{
    mat4 worldToClip;
    mat4 worldToShadow;
    vec4 eye;         // w: seconds
    vec4 focus;       // whom the view is about, or else the eye; w: radius of the opening, or for an eye, less than 0, how near leaves may come
    vec4 obstacles;   // what has its origin in here opens: centre along x and z, half the size
    vec4 sunInSky;    // where it is seen in the sky; w: how clearly
    vec4 toSun;       // where its light comes from
    vec4 sunColor;
    vec4 toFill;
    vec4 fillColor;
    vec4 ambientSky;  // w: wetness of the ground
    vec4 ambientGround; // w: number of burnt patches
    vec4 zenith;      // w: night
    vec4 fogColor;
    vec4 fogShape;    // linear start, 1 / linear length, density, density squared
    vec4 weather;     // wind along x and z, cloud cover, number of point lights
    vec4 shadowShape; // a texel in the map, a texel in metres, a metre of depth in the map, 1 if there are shadows
    vec4 poolArea;    // centre along x and z, 1 / side
    PointLight pointLights[16];
    vec4 burntPatches[4]; // w: radius
};

float saturate(float value)
{
    return clamp(value, 0.0, 1.0);
}

float brightness(vec3 color)
{
    return dot(color, vec3(0.3, 0.56, 0.14));
}

// A different threshold from 0 to 1 for each pixel, spread evenly over any few neighbours.
float ditherThreshold(vec2 pixel)
{
    return fract(dot(floor(pixel), vec2(0.7548777, 0.5698403)));
}
