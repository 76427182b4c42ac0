void main()
{
#ifdef FADED
    // A thin shadow has holes, so evenly spread that its soft edges close them.
    if (fract(dot(floor(gl_FragCoord.xy), vec2(0.7548777, 0.5698403))) >= vTint.a)
        discard;
#endif
}
