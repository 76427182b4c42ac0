in vec4 vPlace;
centroid in vec4 vColor;
out vec4 oColor;

void main()
{
    oColor = vec4(tone(fogged(vColor.rgb * vColor.rgb * 0.10 + vColor.rgb * 0.05 + vec3(0.010, 0.006, 0.016), vPlace.xyz)), 1.0);
}
