void main()
{
#ifdef FADED
    // A thin shadow has holes. They repeat with every second pixel, which is just what soft edges even out.
    vec2 place = mod(floor(gl_FragCoord.xy), 2.0);
    if (abs(place.x - place.y) * 0.5 + place.y * 0.25 + 0.125 >= vTint.a)
        discard;
#endif
}
