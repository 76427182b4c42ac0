in vec4 vPlace;
centroid in vec4 vColor;
in vec2 vTexCoord;
out vec4 oColor;

uniform sampler2D _MainTex;
uniform vec4 _CutOff;

void main()
{
    vec4 color = vec4(toScreen(max(vColor.rgb, 0.0)), 1.0) * vColor.a * texture(_MainTex, vTexCoord);
#ifdef DISC
    float far = length(vTexCoord - 0.5) * 2.0;
    color = vec4(0.05, 0.06, 0.12, 1.0) * 0.55 * (1.0 - smoothstep(0.1, 1.0, far));
#endif
    if (color.a < _CutOff.x)
        discard;
    color *= vec4(vTint.rgb, 1.0) * vTint.a;
    // Fades out effects that are closer to the camera than the character who must stay visible, because they could hide this character.
    if (right.w > 0.0)
        color *= smoothstep(0.40, 0.90, length(vPlace.xyz - eye.xyz) * right.w);
#ifdef MULTIPLY
    color = vec4(color.rgb + 1.0 - color.a, 1.0);
#endif
    oColor = color;
}
