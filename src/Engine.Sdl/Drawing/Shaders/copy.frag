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

float bright(vec3 color)
{
    return dot(color, vec3(0.3, 0.59, 0.11));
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
    // Every pixel of the smaller picture gathers all that it covers.
    int steps = max(int(_LoopCount.x), 1);
    vec2 wide = vec2(dFdx(vTexCoord.x), dFdy(vTexCoord.y));
    oColor = vec4(0.0);
    for (int y = 0; y < steps; y++)
        for (int x = 0; x < steps; x++)
            oColor += at((vTexCoord + wide * ((vec2(x, y) + 0.5) / float(steps) - 0.5)) * _TilingAndOffset.xy + _TilingAndOffset.zw);
    oColor /= float(steps * steps);
#elif defined(FXAA)
    vec4 middle = at(vTexCoord);
    float a = bright(at(vTexCoord - pixel).rgb), b = bright(at(vTexCoord + vec2(pixel.x, -pixel.y)).rgb);
    float c = bright(at(vTexCoord + vec2(-pixel.x, pixel.y)).rgb), d = bright(at(vTexCoord + pixel).rgb), e = bright(middle.rgb);
    float low = min(e, min(min(a, b), min(c, d))), high = max(e, max(max(a, b), max(c, d)));
    oColor = middle;
    if (high - low < max(0.03, high * 0.10))
        return;
    vec2 along = vec2(c + d - a - b, a + c - b - d);
    along = clamp(along / (min(abs(along.x), abs(along.y)) + max((a + b + c + d) * 0.03125, 0.0078)), -8.0, 8.0) * pixel;
    vec4 near = 0.5 * (at(vTexCoord - along / 6.0) + at(vTexCoord + along / 6.0));
    vec4 wide = near * 0.5 + 0.25 * (at(vTexCoord - along * 0.5) + at(vTexCoord + along * 0.5));
    float light = bright(wide.rgb);
    oColor = light < low || light > high ? near : wide;
#else
    oColor = at(vTexCoord);
#endif
}
