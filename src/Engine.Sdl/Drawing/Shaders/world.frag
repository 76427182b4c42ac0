in vec4 vPlace;
centroid in vec4 vNormal;
centroid in vec4 vColor;
in vec2 vTexCoord;
out vec4 oColor;

uniform sampler2D _MainTex;

// Distant scenery is outside of the shadow map.
#ifdef FAR
#undef SHADOWS
#endif

#ifdef GROUND
centroid in vec4 vSoil;
#endif

#ifdef CORNERS
in vec3 vSunny;
in vec3 vShaded;
in vec3 vShadow;
#ifdef GROUND
in vec3 vSunnySoil;
in vec3 vShadedSoil;
#endif
#endif

#ifdef SHADOWS
uniform sampler2DShadow uShadow;

// Each read compares four pixels of the shadow map. Four reads make the edges round.
float lightThroughShadows(vec3 at)
{
#ifdef SOFT
    vec2 near = vec2(shadow.x, -shadow.x) * 0.5;
    return (texture(uShadow, vec3(at.xy + near.xx, at.z)) + texture(uShadow, vec3(at.xy + near.xy, at.z))
        + texture(uShadow, vec3(at.xy + near.yx, at.z)) + texture(uShadow, vec3(at.xy + near.yy, at.z))) / 4.0;
#else
    return texture(uShadow, at);
#endif
}
#endif

#ifdef GROUND
// Horizontal bands on rock: the value goes from 1 to 0 and back in every two metres of height.
float ledge(float height)
{
    return abs(fract(height * 0.5) * 2.0 - 1.0);
}
#endif

void main()
{
#ifndef SHADOWS
    const float clear = 1.0;
#elif defined(CORNERS)
    float clear = lightThroughShadows(vShadow);
#else
    float clear = lightThroughShadows(onShadowMap(vPlace.xyz, vNormal.xyz));
#endif
#ifdef CORNERS
    vec3 color = mix(vShaded, vSunny, clear);
#ifdef GROUND
    // The same grass, paths and ledges as below. Here they change colours that are already lit, so half of the contrast is enough.
    vec2 grass = texture(uNoise, vSoil.xy).gb;
    float bare = vSoil.w + (grass.x - 0.5) * 0.55;
    vec3 soil = mix(vShadedSoil, vSunnySoil, clear) * (0.955 + 0.045 * clamp(bare * 4.0 - 2.0, 0.0, 1.0));
    color = mix(color * (1.0 - 0.09 * clamp(bare * 4.2 - 0.92, 0.0, 1.0)), soil, clamp(bare * 12.5 - 5.75, 0.0, 1.0));
    float steep = clamp(vSoil.z, 0.0, 1.0);
    color *= mix(0.938 + 0.144 * grass.x - 0.038 * grass.y, 0.95 + ledge(vPlace.y) * 0.07, steep);
#endif
#else
    vec3 normal = normalize(vNormal.xyz), base = vColor.rgb * toLinear(vTint.rgb);
#ifdef CLOTH
    normal = gl_FrontFacing ? normal : -normal;
#endif
#if defined(GROUND) && defined(OPENED)
    // The vertices of lowered rock still have their former normals, so the slope is calculated from the positions.
    vec3 side = normalize(cross(dFdy(vPlace.xyz), dFdx(vPlace.xyz)));
    normal = normalize(mix(normal, side, smoothstep(0.15, 0.45, abs(normal.y - side.y))));
#endif
#ifdef PICTURE
    base *= texture(_MainTex, vTexCoord).rgb;
#endif
#ifdef GROUND
    // The height shifts the texture, because it would be stretched into streaks on steep ground otherwise.
    vec2 grass = texture(uNoise, (vPlace.xz + vPlace.y * vec2(0.8, 0.6)) * 0.11).gb;
    // Paths have ragged borders, which follow the texture of the grass, with a darker rim.
    float bare = vSoil.a + (grass.x - 0.5) * 0.55;
    base = mix(base * (1.0 - 0.20 * clamp(bare * 4.2 - 0.92, 0.0, 1.0)), vSoil.rgb * (0.90 + 0.10 * clamp(bare * 4.0 - 2.0, 0.0, 1.0)), clamp(bare * 12.5 - 5.75, 0.0, 1.0));
    // Rock has ledges instead of the brush strokes of the grass, which would become streaks on steep ground.
    base *= mix((0.84 + 0.32 * grass.x) * (1.0 - 0.085 * grass.y), 0.88 + smoothstep(0.1, 0.9, ledge(vPlace.y)) * 0.14, clamp(3.3 - normal.y * 4.6, 0.0, 1.0));
#endif
    vec3 color = lightOn(Surface(vPlace.xyz, normal, base, vFlash.rgb, vColor.a * vFlash.a, vPlace.w, vNormal.w), clear);
#endif
#ifdef ROUGH
    color = grained(color, gl_FragCoord.xy);
#endif
    oColor = vec4(color, 1.0) * vTint.a;
}
