layout(location = 0) in vec3 aPlace;
layout(location = 1) in vec4 aNormal;
layout(location = 2) in vec4 aColor;
layout(location = 3) in vec2 aSurface;
layout(location = 4) in vec2 aTexCoord;
layout(location = 5) in uvec4 aBones;
layout(location = 6) in vec4 aWeights;

uniform samplerBuffer uData;
uniform int uFirst;
uniform vec4 _MainTex_ST;

out vec3 vPlace;
out vec3 vNormal;
out vec4 vColor;
out vec2 vSurface;
out vec2 vTexCoord;
#ifdef SHADOWS
out vec3 vOnShadow;
#endif
#ifdef GROUND
out vec4 vSoil;
#endif
flat out vec4 vTint;
flat out vec4 vFlash;

void main()
{
    int record = uFirst + gl_InstanceID * 5;
    vec4 rowX = texelFetch(uData, record + 2);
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
    vec4 rowY = texelFetch(uData, record + 3), rowZ = texelFetch(uData, record + 4);
#endif
    vec4 at = vec4(aPlace, 1.0);
    vec3 place = vec3(dot(rowX, at), dot(rowY, at), dot(rowZ, at));
    vec3 normal = normalize(vec3(dot(rowX.xyz, aNormal.xyz), dot(rowY.xyz, aNormal.xyz), dot(rowZ.xyz, aNormal.xyz)));
#ifdef SWAY
    float time = eye.w;
    place.xz += aSurface.x * vec2(sin(time * 1.7 + place.x * 0.35 + place.z * 0.2), cos(time * 1.3 + place.z * 0.4)) * 0.09;
#endif
#ifdef OUTLINE
    // Pushed away from the camera, so that only the silhouette shows a line.
    vec3 way = place - eye.xyz;
    float distance = length(way);
    float width = aSurface.x < 0.0 || aSurface.y > 0.8 ? 0.0 : 0.0045 * clamp(distance * 0.16, 0.6, 3.0);
    place += normal * width + way / distance * 0.016;
#endif
    // A string that is thinner than a pixel would break into dashes, and so would its shadow.
    if (aTexCoord.x < 0.0)
    {
#ifdef SHADOW
        // On the ground it is seen from the side.
        float thinnest = max(1.5 * shadow.x / length(vec3(toShadow[0].x, toShadow[1].x, toShadow[2].x)), 2.5 * up.w * length(place - eye.xyz));
#else
        float thinnest = up.w * dot(place - eye.xyz, forward.xyz);
#endif
        float wider = max(thinnest + aTexCoord.x, 0.0);
#ifdef SHADOW
        // From high up a string throws none.
        wider = mix(wider, aTexCoord.x, clamp((place.y - eye.y) * 0.12, 0.0, 1.0));
#endif
        place += normal * wider;
    }
    vPlace = place;
    vNormal = normal;
#ifdef SHADOWS
    vOnShadow = (toShadow * vec4(place + normal * shadow.z, 1.0)).xyz * 0.5 + vec3(0.5, 0.5, 0.4988);
#endif
    vColor = vec4(toLinear(aColor.rgb), aColor.a);
    vSurface = aSurface;
#ifdef GROUND
    vSoil = vec4(toLinear(aWeights.rgb), aWeights.a);
#endif
    vTexCoord = aTexCoord * _MainTex_ST.xy + _MainTex_ST.zw;
    vTint = texelFetch(uData, record);
    vFlash = texelFetch(uData, record + 1);
#ifdef SHADOW
    gl_Position = toShadow * vec4(place, 1.0);
#else
    gl_Position = toPicture * vec4(place, 1.0);
#endif
}
