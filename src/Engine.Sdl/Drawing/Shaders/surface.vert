layout(location = 0) in vec3 aPlace;
layout(location = 1) in vec4 aNormal;
layout(location = 2) in vec4 aColor;
layout(location = 3) in vec2 aSurface;
layout(location = 4) in vec2 aTexCoord;
layout(location = 5) in uvec4 aBones;
layout(location = 6) in vec4 aWeights;

uniform samplerBuffer uData;
uniform vec4 _MainTex_ST;

// There are as few outputs as possible, because without a graphics card, each one costs time for every triangle. The fourth values of vPlace and
// vNormal therefore contain other properties of the surface. With several samples for each pixel, the middle of a pixel may be outside of the
// triangle. Dark colours would fall below zero there and leave specks, which "centroid" prevents.
out vec4 vPlace;
centroid out vec4 vNormal;
centroid out vec4 vColor;
out vec2 vTexCoord;
#ifdef GROUND
centroid out vec4 vSoil;
#endif
#ifdef CORNERS
out vec3 vSunny;
out vec3 vShaded;
out vec3 vShadow;
#ifdef GROUND
out vec3 vSunnySoil;
out vec3 vShadedSoil;
#endif
#endif

// Faded objects are drawn by two programs, one after the other, which must calculate exactly the same depth.
invariant gl_Position;

#ifdef ALONE
uniform vec4 uRecord[5];

vec4 record(int row)
{
    return uRecord[row];
}
#else
uniform int uFirst;
flat out vec4 vTint;
flat out vec4 vFlash;

vec4 record(int row)
{
    return texelFetch(uData, uFirst + gl_InstanceID * 5 + row);
}
#endif

#if defined(GROUND) && defined(OPENED)
// Lowers rock that contains the camera, or hides the character who must stay visible, to the feet of this character. The ground below the character
// stays as it is. Behind the character, the rock rises again as a slope. Its vertices are more than half a metre apart, so a steeper slope would look
// splintered.
float sunk(vec3 place)
{
    const float steepness = 2.5, behind = 1.2, slope = 1.4;
    vec2 way = sight.xz - eye.xz, here = place.xz - eye.xz;
    float distance = max(length(way), 0.1);
    float along = dot(here, way) / distance;
    float aside = abs(here.x * way.y - here.y * way.x) / distance;
    float lowest = min(sight.y - 0.8, mix(eye.y - 0.3, sight.y - 0.95, clamp(along / distance, 0.0, 1.0)));
    float edge = lowest + steepness * max(aside - 1.5 - 0.9 * max(along, 0.0), 0.0) + slope * max(along - distance - behind, 0.0);
    return mix(place.y, min(place.y, edge), sight.w);
}
#endif

void main()
{
    vec4 rowX = record(2);
#ifdef SKIN
    ivec4 bones = ivec4(aBones) * 3 + int(rowX.x);
    rowX = vec4(0.0);
    vec4 rowY = vec4(0.0), rowZ = vec4(0.0);
    for (int i = 0; i < 4; i++)
    {
        if (aWeights[i] == 0.0)
            continue;
        rowX += texelFetch(uData, bones[i]) * aWeights[i];
        rowY += texelFetch(uData, bones[i] + 1) * aWeights[i];
        rowZ += texelFetch(uData, bones[i] + 2) * aWeights[i];
    }
#else
    vec4 rowY = record(3), rowZ = record(4);
#endif
    vec4 at = vec4(aPlace, 1.0);
    vec3 place = vec3(dot(rowX, at), dot(rowY, at), dot(rowZ, at));
    vec3 normal = normalize(vec3(dot(rowX.xyz, aNormal.xyz), dot(rowY.xyz, aNormal.xyz), dot(rowZ.xyz, aNormal.xyz)));
#if defined(GROUND) && defined(OPENED)
    place.y = sunk(place);
#endif
#ifdef SWAY
    vec2 wind = eye.w * radians(vec2(97.4, 74.5));
    place.xz += aSurface.x * vec2(sin(wind.x + place.x * 0.35 + place.z * 0.2), cos(wind.y + place.z * 0.4)) * 0.09;
#endif
#ifdef OUTLINE
    // The outline is pushed away from the camera, so that it only shows around the silhouette. If it was thinner than a pixel, it would be dotted.
    vec3 way = place - eye.xyz;
    float distance = length(way);
    float width = aSurface.x < 0.0 || aSurface.y > 0.8 ? 0.0 : max(0.0045 * clamp(distance * 0.16, 0.6, 3.0), 1.5 * up.w * distance);
    place += normal * width + way / distance * 0.016;
#endif
    // Strings have their radius here, as a negative number. If they or their shadows were thinner than a pixel, they would be dashed.
    if (aTexCoord.x < 0.0)
    {
#ifdef SHADOW
        // Shadows on the ground are seen at a flat angle, so they have to be wider.
        float thinnest = max(1.5 * shadow.x / length(vec3(toShadow[0].x, toShadow[1].x, toShadow[2].x)), 2.5 * up.w * length(place - eye.xyz));
#else
        float thinnest = up.w * dot(place - eye.xyz, forward.xyz);
#endif
        float wider = max(thinnest + aTexCoord.x, 0.0);
#ifdef SHADOW
        // Strings high above the camera have no shadow.
        wider = mix(wider, aTexCoord.x, clamp((place.y - eye.y) * 0.12, 0.0, 1.0));
#endif
        place += normal * wider;
    }
    vPlace = vec4(place, aSurface.x);
    vNormal = vec4(normal, aSurface.y);
    vColor = vec4(toLinear(aColor.rgb), aColor.a);
#ifdef GROUND
    vSoil = vec4(toLinear(aWeights.rgb), aWeights.a);
#endif
    vTexCoord = aTexCoord * _MainTex_ST.xy + _MainTex_ST.zw;
#ifndef ALONE
    vTint = record(0);
    vFlash = record(1);
#endif
#ifdef CORNERS
    vShadow = onShadowMap(place, normal);
#ifdef CLOTH
    normal = dot(normal, eye.xyz - place) < 0.0 ? -normal : normal;
#endif
    vec4 flash = record(1);
    Surface surface = Surface(place, normal, vColor.rgb * toLinear(record(0).rgb), flash.rgb, vColor.a * flash.a, aSurface.x, aSurface.y);
    vSunny = lightOn(surface, 1.0);
    vShaded = lightOn(surface, 0.0);
#ifdef GROUND
    surface.color = vSoil.rgb;
    vSunnySoil = lightOn(surface, 1.0);
    vShadedSoil = lightOn(surface, 0.0);
    // Only these values are still needed for each pixel: the position in the texture of grass, the steepness of the ground, and how worn it is.
    vSoil = vec4((place.xz + place.y * vec2(0.8, 0.6)) * 0.11, 3.3 - normal.y * 4.6, vSoil.a);
#endif
#endif
#ifdef SHADOW
    gl_Position = toShadow * vec4(place, 1.0);
#else
    gl_Position = toPicture * vec4(place, 1.0);
#endif
}
