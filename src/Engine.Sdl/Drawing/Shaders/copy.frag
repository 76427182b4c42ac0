in vec2 vTexCoord;
out vec4 oColor;

uniform sampler2D uSource;
uniform vec4 _Color;
uniform vec4 _Spread;
uniform vec4 _Threshold;
uniform vec4 _TilingAndOffset;
uniform vec4 _LoopCount;

vec4 at(vec2 place)
{
    return texture(uSource, place);
}

// Brightness for the detection of edges. Empty pixels count as brighter than any colour, so that dark edges stand out from them.
float bright(vec4 color)
{
    return dot(color, vec4(0.3, 0.59, 0.11, -1.5)) + 1.5;
}

void main()
{
    vec2 pixel = 1.0 / vec2(textureSize(uSource, 0));
#if defined(TINT)
    oColor = at(vTexCoord) * vec4(_Color.rgb * _Color.a, _Color.a);
#elif defined(BLUR)
    vec2 far = pixel * _Spread.x;
    oColor = (at(vTexCoord - far) + at(vTexCoord + far) + at(vTexCoord + vec2(far.x, -far.y)) + at(vTexCoord + vec2(-far.x, far.y))) / 4.0;
#elif defined(BRIGHT)
    vec4 color = (at(vTexCoord - pixel) + at(vTexCoord + pixel) + at(vTexCoord + vec2(pixel.x, -pixel.y)) + at(vTexCoord + vec2(-pixel.x, pixel.y))) / 4.0;
    oColor = color * smoothstep(_Threshold.x, 1.0, max(color.r, max(color.g, color.b)));
#elif defined(RESAMPLE)
    // Each pixel of the smaller picture is the average of all pixels that it covers.
    int steps = max(int(_LoopCount.x), 1);
    vec2 wide = vec2(dFdx(vTexCoord.x), dFdy(vTexCoord.y));
    oColor = vec4(0.0);
    for (int y = 0; y < steps; y++)
        for (int x = 0; x < steps; x++)
            oColor += at((vTexCoord + wide * ((vec2(x, y) + 0.5) / float(steps) - 0.5)) * _TilingAndOffset.xy + _TilingAndOffset.zw);
    oColor /= float(steps * steps);
#elif defined(FXAA)
    // The picture has the size of its source, so pixels can be read without filtering. gl_FragCoord cannot be used for this: after the screen was
    // cleared, Mesa still counts rows from the other side if the same program has just drawn on a texture.
    ivec2 size = textureSize(uSource, 0), here = ivec2(vTexCoord * vec2(size)), last = size - 1;
    ivec2 under = max(here - 1, ivec2(0)), over = min(here + 1, last);
    oColor = texelFetch(uSource, here, 0);
    vec4 lowerLeft = texelFetch(uSource, under, 0), lowerRight = texelFetch(uSource, ivec2(over.x, under.y), 0);
    vec4 upperLeft = texelFetch(uSource, ivec2(under.x, over.y), 0), upperRight = texelFetch(uSource, over, 0);
    float a = bright(lowerLeft), b = bright(lowerRight), c = bright(upperLeft), d = bright(upperRight), e = bright(oColor);
    float low = min(e, min(min(a, b), min(c, d))), high = max(e, max(max(a, b), max(c, d)));
    vec2 along = vec2(c + d - a - b, a + c - b - d);
    along = clamp(along / (min(abs(along.x), abs(along.y)) + max((a + b + c + d) * 0.03125, 0.0078)), -8.0, 8.0) * pixel;
    // This loop ends early if no pixel nearby has an edge. Without a graphics card, the code in an "if" would cost time even there.
    int looks = high - low < max(0.03, high * 0.10) ? 0 : 2;
    vec4 soft = vec4(0.0);
    for (int i = 0; i < looks; i++)
        soft += textureLod(uSource, vTexCoord + along * (float(i) - 0.5) * 0.67, 0.0) * 0.5;
    if (looks > 0)
        oColor = soft;
#ifdef SHARP
    // Sharpens the picture, because enlarging it will blur it. Colours stay within the range of those around them.
    vec4 around = (lowerLeft + lowerRight + upperLeft + upperRight) * 0.25;
    vec4 least = min(oColor, min(min(lowerLeft, lowerRight), min(upperLeft, upperRight)));
    vec4 most = max(oColor, max(max(lowerLeft, lowerRight), max(upperLeft, upperRight)));
    oColor = clamp(oColor + (oColor - around) * 0.6, least, most);
#endif
#elif defined(ENLARGE)
    // Mixes neighbouring pixels with a steeper step than linear filtering, which would blur edges more.
    vec2 place = vTexCoord / pixel - 0.5, whole = floor(place), f = place - whole;
    f = mix(f, f * f * (3.0 - 2.0 * f), 0.4);
    oColor = at((whole + 0.5 + f) * pixel);
#else
    oColor = at(vTexCoord);
#endif
}
