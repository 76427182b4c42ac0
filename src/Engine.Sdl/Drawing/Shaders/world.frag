in vec3 vPlace;
in vec3 vNormal;
in vec4 vColor;
in vec2 vSurface;
in vec2 vTexCoord;
in vec3 vShadow;
flat in vec4 vTint;
flat in vec4 vFlash;
out vec4 oColor;

uniform sampler2D _MainTex;
uniform sampler2D uShadow;
uniform sampler2D uNoise;
uniform vec4 _LightDirection;

float lightThroughShadows()
{
    if (shadow.x == 0.0 || any(lessThan(vShadow, vec3(0.0))) || any(greaterThan(vShadow, vec3(1.0))))
        return 1.0;
    vec2 grid = vShadow.xy / shadow.x - 0.5;
    vec2 part = fract(grid), corner = (floor(grid) + 0.5) * shadow.x;
    vec3 across = vec3(1.0 - part.x, 1.0, part.x), along = vec3(1.0 - part.y, 1.0, part.y);
    float light = 0.0;
    for (int y = 0; y < 3; y++)
        for (int x = 0; x < 3; x++)
            light += across[x] * along[y] * step(vShadow.z - 0.0012, texture(uShadow, corner + vec2(x - 0.5, y - 0.5) * shadow.x).r);
    return light / 4.0;
}

void main()
{
    vec3 normal = normalize(vNormal), toEye = normalize(eye.xyz - vPlace), toSun = sunDirection.xyz;
#ifdef CLOTH
    normal = gl_FrontFacing ? normal : -normal;
#endif
    if (_LightDirection.xyz != vec3(0.0))
    {
        // Pitch and yaw of a light, in radians.
        vec2 s = sin(_LightDirection.xy), c = cos(_LightDirection.xy);
        toSun = -vec3(s.y * c.x, -s.x, c.y * c.x);
    }
    vec4 picture = texture(_MainTex, vTexCoord);
    vec3 base = vColor.rgb * pow(vTint.rgb, vec3(2.2)) * picture.rgb;
    float open = vColor.a;
#ifdef GROUND
    float grass = texture(uNoise, vPlace.xz * 0.11).r * 0.6 + texture(uNoise, vPlace.xz * 0.37).r * 0.4;
    float stroke = smoothstep(0.50, 0.60, texture(uNoise, vec2(vPlace.x * 0.9 + vPlace.z * 0.25, vPlace.z * 0.42)).r);
    base *= (0.84 + 0.32 * grass) * (1.0 - 0.085 * stroke);
#endif

    // A soft ramp in place of the usual cosine, with a warm edge where light turns into shade.
    float turned = dot(normal, toSun) * 0.5 + 0.5;
    float clear = lightThroughShadows();
    float lit = (smoothstep(0.44, 0.60, turned) * 0.76 + smoothstep(0.66, 0.98, turned) * 0.24) * clear;
    float edge = smoothstep(0.34, 0.50, turned) * (1.0 - smoothstep(0.54, 0.74, turned)) * clear;
    vec3 around = mix(ground.rgb, sky.rgb, normal.y * 0.5 + 0.5) * (0.30 + 0.70 * open);
    vec3 color = base * (around + sun.rgb * lit * (0.55 + 0.45 * open)) + base * sqrt(base) * vec3(0.50, 0.16, 0.10) * edge * 0.24 * sun.rgb;

    for (int i = 0; i < int(ground.w); i++)
    {
        vec3 way = lampPlaces[i].xyz - vPlace;
        float distance = length(way), near = max(1.0 - distance / lampPlaces[i].w, 0.0);
        color += base * lampColors[i].rgb * near * near * (0.35 + 0.65 * smoothstep(-0.2, 0.7, dot(normal, way / max(distance, 0.01))));
    }
#ifdef CHARACTER
    float rim = smoothstep(0.58, 0.86, 1.0 - max(dot(normal, toEye), 0.0)) * (0.35 + 0.65 * max(normal.y, 0.0)) * (0.4 + 0.6 * open);
    color += (base * 0.6 + 0.25) * (sky.rgb * 0.55 + sun.rgb * 0.35 * lit) * rim;
    float shine = pow(max(dot(normal, normalize(toEye + toSun)), 0.0), 70.0);
    color += sun.rgb * smoothstep(0.30, 0.60, shine) * max(vSurface.x, 0.0) * 0.32 * clear;
    color = mix(color, base * (1.2 + vSurface.y), clamp(vSurface.y, 0.0, 1.0));
#endif
#ifdef FOLIAGE
    color += base * sun.rgb * clear * pow(max(dot(-toEye, toSun), 0.0), 3.0) * 0.35;
#endif
#ifdef SOLID
    float rough = 0.16 * texture(uNoise, vec2(vPlace.x + vPlace.z * 0.7, vPlace.y * 1.3) * 0.23).r - 0.07;
    color *= 1.0 + rough * clamp(1.5 - length(eye.xyz - vPlace) * 0.012, 0.0, 1.0);
    color += base * vSurface.y * 1.6;
#endif
    // Half grey leaves the colour alone; a hit reddens it.
    color *= vFlash.rgb * 2.0;
    oColor = vec4(tone(fogged(color, vPlace)), 1.0) * vTint.a;
}
