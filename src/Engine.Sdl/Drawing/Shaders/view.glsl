// The same for all that one camera draws; the order is that of ViewLight. eye.w is the time since the last full hour, in seconds: whatever moves
// with it has to make whole turns in an hour, or it would jump.
layout(std140) uniform View
{
    mat4 toPicture, toShadow;
    vec4 eye, right, up, forward;
    vec4 sunDirection, sun, sky, ground;
    vec4 zenith, horizon, glow;
    vec4 fog, fogColor, shadow, sight;
    vec4 lampPlaces[8], lampColors[8];
};

vec3 toLinear(vec3 color)
{
    return color * color * (0.7 + 0.3 * color);
}
