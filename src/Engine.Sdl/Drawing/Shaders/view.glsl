// Data of a camera, in the order of ViewLight, which describes each value. eye.w is the time since the last full hour, in seconds. Movements that
// depend on it have to repeat a whole number of times in an hour, or they would jump at its end.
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
