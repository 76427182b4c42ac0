uniform sampler2D uNoise;
uniform vec4 _LightDirection;

// Point whose light is calculated: a pixel, or with CORNERS a vertex.
struct Surface
{
    vec3 place, normal, color, flash;
    float open, shine, glow;
};

// Position on the shadow map, for a point a little in front of the surface, so that the surface does not shade itself.
vec3 onShadowMap(vec3 place, vec3 normal)
{
    return (toShadow * vec4(place + normal * shadow.z, 1.0)).xyz * 0.5 + vec3(0.5, 0.5, 0.4988);
}

// Returns the colour on the screen. "clear" is the share of sunlight that is not blocked by shadows.
vec3 lightOn(Surface surface, float clear)
{
    vec3 place = surface.place, normal = surface.normal, toEye = normalize(eye.xyz - place), base = max(surface.color, 0.0);
    float open = surface.open, shine = surface.shine, glow = surface.glow;
    vec3 toSun = sunDirection.xyz, sunLight = sun.rgb, skyLight = sky.rgb, groundLight = ground.rgb;
#ifdef STUDIO
    // Characters in windows are shown in full daylight at any time.
    toSun = vec3(-0.621, 0.701, -0.351);
    sunLight = vec3(1.55, 1.32, 1.02);
    skyLight = vec3(0.47, 0.55, 0.74);
    groundLight = vec3(0.50, 0.43, 0.36);
#endif
#ifdef LIT
    // The material has a light of its own. Its direction is given as pitch and yaw, in radians.
    vec2 s = sin(_LightDirection.xy), c = cos(_LightDirection.xy);
    toSun = -vec3(s.y * c.x, -s.x, c.y * c.x);
#endif

    // A soft ramp instead of the usual cosine, with a warm edge between light and shade.
    float turned = dot(normal, toSun) * 0.5 + 0.5;
    float lit = (smoothstep(0.44, 0.60, turned) * 0.76 + smoothstep(0.66, 0.98, turned) * 0.24) * clear;
    float edge = smoothstep(0.34, 0.50, turned) * (1.0 - smoothstep(0.54, 0.74, turned)) * clear;
    vec3 around = mix(groundLight, skyLight, normal.y * 0.5 + 0.5) * (0.30 + 0.70 * open);
    vec3 color = base * (around + sunLight * lit * (0.55 + 0.45 * open)) + base * sqrt(base) * vec3(0.50, 0.16, 0.10) * edge * 0.24 * sunLight;

#ifdef MOON
#ifndef CHARACTER
    // Moonlight shifts colours to blue, as human eyes see them at night. The light of lamps is added afterwards, with full colours.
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
    // A flash of half grey does not change the colour. Hits make the flash red.
    color *= surface.flash * 2.0;
#ifdef STUDIO
    return tone(color * 0.56 / sunDirection.w);
#else
    return tone(fogged(color, place));
#endif
}
