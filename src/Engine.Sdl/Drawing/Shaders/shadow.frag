void main()
{
#ifdef FADED
    // Shadows of faded objects have holes, in a pattern that repeats every two pixels. The filter for soft edges evens them out.
    vec2 place = mod(floor(gl_FragCoord.xy), 2.0);
    if (abs(place.x - place.y) * 0.5 + place.y * 0.25 + 0.125 >= vTint.a)
        discard;
#endif
}
