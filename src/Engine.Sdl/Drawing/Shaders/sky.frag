in vec3 vDirection;
out vec4 oColor;

float chance(vec3 cell)
{
    return fract(sin(dot(cell, vec3(12.9, 78.2, 37.7))) * 43758.5);
}

void main()
{
    vec3 direction = normalize(vDirection);
    vec3 color = skyAt(direction);
    color += glow.rgb * smoothstep(0.9990, 0.9994, max(dot(direction, sunDirection.xyz), 0.0)) * 3.5;
#ifdef STARS
    vec3 cell = floor(direction * 140.0), inside = fract(direction * 140.0) - 0.5;
    color += sky.w * step(0.9965, chance(cell)) * smoothstep(0.35, 0.0, length(inside)) * max(direction.y, 0.0) * 2.0;
#endif
    oColor = vec4(tone(color), 1.0);
}
