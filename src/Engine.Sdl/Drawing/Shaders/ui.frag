in vec2 vTexCoord;
in vec4 vColor;
out vec4 oColor;

uniform sampler2D uSource;
uniform sampler2D _HoleTex;
uniform vec4 _HoleTex_ST;
uniform vec4 _TintColor;
#ifdef FADE
in vec2 vPlace;
uniform vec4 uClip, uFade;
#endif

void main()
{
    oColor = texture(uSource, vTexCoord) * vColor * vec4(_TintColor.rgb * _TintColor.a, _TintColor.a);
#ifdef GREY
    oColor.rgb = vec3(dot(oColor.rgb, vec3(0.3, 0.59, 0.11)) * 0.85);
#endif
#ifdef HOLE
    // Shows the picture only where the texture of the hole is opaque.
    oColor *= texture(_HoleTex, (vTexCoord - _HoleTex_ST.zw) * _HoleTex_ST.xy).a;
#endif
#ifdef FADE
    vec4 inside = clamp(vec4(vPlace - uClip.xy, uClip.zw - vPlace) * uFade, 0.0, 1.0);
    oColor *= inside.x * inside.y * inside.z * inside.w;
#endif
}
