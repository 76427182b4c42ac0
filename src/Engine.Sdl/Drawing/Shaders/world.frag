in vec4 vPlace;
in vec4 vNormal;
in vec4 vColor;
in vec2 vTexCoord;
out vec4 oColor;

uniform sampler2D _MainTex;
uniform sampler2D uNoise;
uniform vec4 _LightDirection;

// What is far below or away lies beyond all shadows of the land.
#ifdef FAR
#undef SHADOWS
#endif

#ifdef GROUND
in vec4 vSoil;
#endif

#ifdef SHADOWS
uniform sampler2DShadow uShadow;

// Each look at the map compares four of its pixels; four looks round the edges off.
float lightThroughShadows(vec3 place)
{
    vec3 at = (toShadow * vec4(place, 1.0)).xyz * 0.5 + vec3(0.5, 0.5, 0.4988);
#ifdef SOFT
    vec2 near = vec2(shadow.x, -shadow.x) * 0.5;
    return (texture(uShadow, vec3(at.xy + near.xx, at.z)) + texture(uShadow, vec3(at.xy + near.xy, at.z))
        + texture(uShadow, vec3(at.xy + near.yx, at.z)) + texture(uShadow, vec3(at.xy + near.yy, at.z))) / 4.0;
#else
    return texture(uShadow, at);
#endif
}
#endif

void main()
{
    vec3 place = vPlace.xyz, normal = normalize(vNormal.xyz), toEye = normalize(eye.xyz - place);
    float shine = vPlace.w, glow = vNormal.w;
    vec3 toSun = sunDirection.xyz, sunLight = sun.rgb, skyLight = sky.rgb, groundLight = ground.rgb;
#ifdef STUDIO
    // Whoever is looked at in a window stands in full daylight, whatever the time.
    toSun = vec3(-0.621, 0.701, -0.351);
    sunLight = vec3(1.55, 1.32, 1.02);
    skyLight = vec3(0.47, 0.55, 0.74);
    groundLight = vec3(0.50, 0.43, 0.36);
#endif
#ifdef CLOTH
    normal = gl_FrontFacing ? normal : -normal;
#endif
#ifdef LIT
    // Pitch and yaw of a light, in radians.
    vec2 s = sin(_LightDirection.xy), c = cos(_LightDirection.xy);
    toSun = -vec3(s.y * c.x, -s.x, c.y * c.x);
#endif
    vec3 base = vColor.rgb * toLinear(vTint.rgb);
#ifdef PICTURE
    base *= texture(_MainTex, vTexCoord).rgb;
#endif
    float open = vColor.a * vFlash.a;
#ifdef GROUND
    // Its height moves the picture along, so that it is not drawn into streaks on what is steep.
    vec2 grass = texture(uNoise, (place.xz + place.y * vec2(0.8, 0.6)) * 0.11).gb;
    // The border of a path is as ragged as the grass, with a rim that feet have worn.
    float bare = vSoil.a + (grass.x - 0.5) * 0.55;
    base = mix(base * (1.0 - 0.20 * clamp(bare * 4.2 - 0.92, 0.0, 1.0)), vSoil.rgb * (0.90 + 0.10 * clamp(bare * 4.0 - 2.0, 0.0, 1.0)), clamp(bare * 12.5 - 5.75, 0.0, 1.0));
    base *= (0.84 + 0.32 * grass.x) * (1.0 - 0.085 * grass.y);
    // Rock lies in ledges.
    float ledge = fract(place.y * 0.62 + grass.x * 0.9);
    base *= 1.0 + (ledge * 0.42 - 0.26) * clamp(3.3 - normal.y * 4.6, 0.0, 1.0);
#endif

    // A soft ramp in place of the usual cosine, with a warm edge where light turns into shade.
    float turned = dot(normal, toSun) * 0.5 + 0.5;
#ifdef SHADOWS
    float clear = lightThroughShadows(place + vNormal.xyz * shadow.z);
#else
    const float clear = 1.0;
#endif
    float lit = (smoothstep(0.44, 0.60, turned) * 0.76 + smoothstep(0.66, 0.98, turned) * 0.24) * clear;
    float edge = smoothstep(0.34, 0.50, turned) * (1.0 - smoothstep(0.54, 0.74, turned)) * clear;
    vec3 around = mix(groundLight, skyLight, normal.y * 0.5 + 0.5) * (0.30 + 0.70 * open);
    vec3 color = base * (around + sunLight * lit * (0.55 + 0.45 * open)) + base * sqrt(base) * vec3(0.50, 0.16, 0.10) * edge * 0.24 * sunLight;

#ifdef MOON
#ifndef CHARACTER
    // By the moon, eyes see blue where by day they see colours. Lamps bring those back.
    color = mix(color, dot(color, vec3(0.25, 0.62, 0.13)) * vec3(0.45, 0.88, 2.5), forward.w);
#endif
#endif
#ifdef LAMPS
    for (int i = 0; i < int(ground.w); i++)
    {
        vec3 way = lampPlaces[i].xyz - place;
        float distance = length(way), near = max(1.0 - distance / lampPlaces[i].w, 0.0);
        color += base * lampColors[i].rgb * near * near * (0.35 + 0.65 * smoothstep(-0.2, 0.7, dot(normal, way / max(distance, 0.01))));
    }
#endif
#ifdef CHARACTER
    float rim = smoothstep(0.58, 0.86, 1.0 - max(dot(normal, toEye), 0.0)) * (0.35 + 0.65 * max(normal.y, 0.0)) * (0.4 + 0.6 * open);
    color += (base * 0.6 + 0.25) * (skyLight * 0.55 + sunLight * 0.35 * lit) * rim;
    float mirrored = max(dot(normal, normalize(toEye + toSun)), 0.0);
    for (int i = 0; i < 6; i++)
        mirrored *= mirrored;
    color += sunLight * smoothstep(0.30, 0.60, mirrored) * max(shine, 0.0) * 0.32 * clear;
    color = mix(color, base * (1.2 + glow), clamp(glow, 0.0, 1.0));
#endif
#ifdef FOLIAGE
    float against = max(dot(-toEye, toSun), 0.0);
    color += base * sun.rgb * clear * against * against * against * 0.35;
#endif
#ifdef SOLID
#ifdef ROUGH
    float rough = 0.16 * texture(uNoise, vec2(place.x + place.z * 0.7, place.y * 1.3) * 0.23).r - 0.07;
    color *= 1.0 + rough * clamp(1.5 - length(eye.xyz - place) * 0.012, 0.0, 1.0);
#endif
    color += base * glow * 1.6;
#endif
    // Half grey leaves the colour alone; a hit reddens it.
    color *= vFlash.rgb * 2.0;
#ifdef STUDIO
    oColor = vec4(tone(color * 0.56 / sunDirection.w), 1.0) * vTint.a;
#else
    oColor = vec4(tone(fogged(color, place)), 1.0) * vTint.a;
#endif
}
