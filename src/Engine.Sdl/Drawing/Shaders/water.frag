in vec4 vPlace;
centroid in vec4 vColor;
out vec4 oColor;

uniform sampler2D uNoise;

// For water, the alpha value of the vertex colour is the depth.
void main()
{
    float hour = eye.w / 3600.0;
    vec3 toEye = normalize(eye.xyz - vPlace.xyz);
    float a = texture(uNoise, vPlace.xz * 0.09 + hour * vec2(43.0, 29.0)).r;
    float b = texture(uNoise, vPlace.xz * 0.13 - hour * vec2(36.0, -47.0)).r;
    vec3 normal = normalize(vec3((a - 0.5) * 0.35, 1.0, (b - 0.5) * 0.35));
    float mirror = 0.04 + 0.90 * pow(clamp(1.0 - dot(normal, toEye), 0.0, 1.0), 4.0);
    vec3 reflected = reflect(-toEye, normal);
    reflected.y = abs(reflected.y);

    vec3 color = mix(vColor.rgb * vTint.rgb * (sky.rgb * 0.9 + sun.rgb * 0.42), skyAt(reflected), mirror);
    color += sun.rgb * pow(max(dot(reflected, sunDirection.xyz), 0.0), 120.0) * 1.2;
    color += vec3(0.20) * (1.0 - smoothstep(0.012, 0.045, abs(a - b))) * smoothstep(0.35, 0.75, a) * (sun.rgb + sky.rgb) * 0.35;
    color = mix(color, (sun.rgb * 0.5 + sky.rgb) * 0.9, (1.0 - smoothstep(0.01, 0.045 + 0.06 * a, vColor.a)) * 0.6);
    float alpha = clamp(0.55 + vColor.a * 1.2 + mirror, 0.0, 1.0) * vTint.a;
    oColor = vec4(grained(tone(fogged(color, vPlace.xyz)), gl_FragCoord.xy) * alpha, alpha);
}
