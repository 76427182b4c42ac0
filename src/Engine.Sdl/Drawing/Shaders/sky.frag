in vec3 vDirection;
out vec4 oColor;

uniform sampler2D uNoise;

float chance(vec3 cell)
{
    return fract(sin(dot(cell, vec3(12.9, 78.2, 37.7))) * 43758.5);
}

void main()
{
    vec3 direction = normalize(vDirection);
    vec3 color = skyAt(direction);
    // High, streaky clouds, which are thinner near the horizon.
    vec2 above = direction.xz / (direction.y + 0.22);
    float cloud = texture(uNoise, vec2(above.x + above.y * 0.4, above.y - above.x * 0.4) * vec2(0.17, 0.05) + eye.w / 1800.0).r;
    color += (horizon.rgb + glow.rgb) * smoothstep(0.48, 0.95, cloud) * smoothstep(0.03, 0.30, direction.y) * 0.38;
    color += glow.rgb * smoothstep(0.9990, 0.9994, max(dot(direction, sunDirection.xyz), 0.0)) * 3.5;
#ifdef STARS
    vec3 cell = floor(direction * 140.0), inside = fract(direction * 140.0) - 0.5;
    color += sky.w * step(0.9965, chance(cell)) * (1.0 - smoothstep(0.0, 0.35, length(inside))) * max(direction.y, 0.0) * 2.0;
#endif
#ifdef FOG
    // Fog also hides the sky near the horizon, and is thinner further up.
    color = mix(fogColor.rgb, color, smoothstep(0.02, 1.1, direction.y));
#endif
    oColor = vec4(grained(tone(color), gl_FragCoord.xy), 1.0);
}
