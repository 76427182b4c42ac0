layout(location = 0) in vec2 aPlace;
layout(location = 1) in vec2 aTexCoord;
layout(location = 2) in vec4 aColor;

uniform mat4 uToScreen;

out vec2 vTexCoord;
out vec4 vColor;
#ifdef FADE
out vec2 vPlace;
#endif

void main()
{
    vTexCoord = aTexCoord;
    vColor = vec4(aColor.rgb * aColor.a, aColor.a);
#ifdef FADE
    vPlace = aPlace;
#endif
    gl_Position = uToScreen * vec4(aPlace, 0.0, 1.0);
}
