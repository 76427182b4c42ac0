// Converts linear colours to those of the screen. Uses roots and products, because powers are slow without a graphics card.
vec3 toScreen(vec3 color)
{
    vec3 root = sqrt(color);
    return root * 0.9785 + sqrt(root) * 0.0845 - color * 0.063;
}

vec3 skyAt(vec3 direction)
{
    float height = max(direction.y, 0.0);
    float near = max(dot(direction, sunDirection.xyz), 0.0);
    vec3 color = mix(horizon.rgb, zenith.rgb, 1.0 - exp(-height * 2.6));
    float second = near * near, fourth = second * second, eighth = fourth * fourth, far = eighth * eighth;
    float wide = second * fourth, narrow = second * eighth * far * far * far * far * far;
    return color + glow.rgb * sun.w * (wide * 0.45 + narrow * 0.8) * (1.0 - height * 0.4);
}

// Applies a filmic curve, half of it only to the brightness, so that strong colours do not turn neon.
vec3 tone(vec3 color)
{
    color *= sunDirection.w;
    float light = dot(color, vec3(0.25, 0.62, 0.13));
    float bent = (2.51 * light + 0.03) / (light * (2.43 * light + 0.59) + 0.14);
    vec3 each = clamp(color * (2.51 * color + 0.03) / (color * (2.43 * color + 0.59) + 0.14), 0.0, 1.0);
    color = toScreen(mix(each, clamp(color * bent, 0.0, 1.0), 0.55));
    return mix(vec3(dot(color, vec3(0.3, 0.59, 0.11))), color, 0.95);
}

// Adds noise, because smooth gradients would show bands otherwise.
vec3 grained(vec3 color, vec2 pixel)
{
    return clamp(color + (fract(52.9829 * fract(dot(pixel, vec2(0.06711056, 0.00583715)))) - 0.5) / 200.0, 0.0, 1.0);
}

vec3 fogged(vec3 color, vec3 place)
{
    vec3 way = place - eye.xyz;
    float distance = length(way), thick = distance * fog.y;
#ifdef FOG
    float clear = fog.x == 1.0 ? (fog.w - distance) / max(fog.w - fog.z, 1e-3) : exp(fog.x == 2.0 ? -thick : -thick * thick);
    return mix(fogColor.rgb, color, clamp(clear, 0.0, 1.0));
#else
    // Without fog, distant land fades into the colour of the sky behind it.
#ifdef FAR
    thick *= 0.40;
#endif
    vec3 level = normalize(vec3(way.x, max(way.y, 0.0) * 0.5 + 0.02 * distance, way.z));
    return mix(color, skyAt(level) * 0.8, 1.0 - exp(-thick * thick));
#endif
}
