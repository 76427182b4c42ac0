in vec2 vTexCoord;
out vec4 oColor;

uniform sampler2D uSource;
uniform sampler2D _DamageTex, _FireTex;
uniform vec4 _Time, _ScreenSize, _Fade, _Size, _FillColor, _Center, _Radius, _Power, _InSize, _OutSize, _AccumOrig;
uniform vec4 _PowerX, _WidthX, _SpeedX, _PowerY, _WidthY, _SpeedY;
uniform vec4 _Stream, _FadeBorder, _Blend, _AllFilter, _TargetFilter, _GrabX, _GrabY;
uniform vec4 _Noise, _Sine, _Scan, _FrameColor;

float chance(vec2 at)
{
    return fract(sin(dot(at, vec2(12.9898, 78.233))) * 43758.5453);
}

float grey(vec3 color)
{
    return dot(color, vec3(0.3, 0.59, 0.11));
}

// Distance by which moving waves shift the picture at this position.
vec2 wave(vec2 at)
{
    return vec2(sin(at.y / max(_WidthX.x, 0.001) + _Time.x * _SpeedX.x) * _PowerX.x, sin(at.x / max(_WidthY.x, 0.001) + _Time.x * _SpeedY.x) * _PowerY.x);
}

// Draws flames or blood that grow into the picture from its sides. x runs along a side; y is 0 at the side, and 1 where they end.
vec3 grown(vec3 color, vec2 place)
{
    vec2 at = vec2(place.x, clamp(place.y, 0.01, 0.99));
#ifdef FIRE
    vec3 over = texture(_FireTex, at).rgb;
#else
    vec3 over = texture(_DamageTex, at).rgb;
#endif
    float thick = clamp(_TargetFilter.x + (grey(over) - 0.26) * 5.0, 0.0, 1.0) * 0.8 * smoothstep(0.0, 1.0, 1.0 - place.y);
    return mix(color, (color * _AllFilter.x + _Blend.x * 0.7) * over, thick);
}

void main()
{
    vec2 at = vTexCoord, pixels = _ScreenSize.xy;
    vec4 color = texture(uSource, at);
#if defined(GREY)
    color.rgb = mix(color.rgb, vec3(grey(color.rgb)), _Fade.x);
#elif defined(SEPIA)
    color.rgb = mix(color.rgb, grey(color.rgb) * vec3(1.07, 0.84, 0.61), _Fade.x);
#elif defined(NEGATIVE)
    color.rgb = mix(color.rgb, 1.0 - color.rgb, _Fade.x);
#elif defined(MOSAIC)
    vec2 tile = vec2(max(_Size.x, 1.0)) / pixels;
    color = texture(uSource, (floor(at / tile) + 0.5) * tile);
#elif defined(LATTICE)
    vec2 place = fract(at * pixels / max(_Size.x, 2.0));
    float bar = step(place.x, _Fade.x) + step(place.y, _Fade.x);
    color.rgb = mix(color.rgb, _FillColor.rgb, min(bar, 1.0) * _FillColor.a);
#elif defined(HOLE)
    float far = distance(at * pixels, _Center.xy);
    color.rgb *= 1.0 - smoothstep(_InSize.x, max(_OutSize.x, _InSize.x + 0.001), far);
#elif defined(SWIRL)
    vec2 way = at * pixels - _Center.xy;
    float near = max(1.0 - length(way) / max(_Radius.x, 1.0), 0.0), turn = near * near * _Power.x;
    way = vec2(way.x * cos(turn) - way.y * sin(turn), way.x * sin(turn) + way.y * cos(turn));
    color = texture(uSource, (way + _Center.xy) / pixels);
#elif defined(RUBBED)
    vec2 pane = floor(at * pixels / 3.0);
    color = texture(uSource, at + (vec2(chance(pane), chance(pane + 7.0)) - 0.5) * _Power.x / pixels);
#elif defined(DISTORTION)
    color = texture(uSource, at + wave(at) / pixels);
#elif defined(DAMAGE) || defined(FIRE)
    vec2 heat = vec2(sin(at.y / max(_GrabX.y, 0.001) + _Time.x * _GrabX.z) * _GrabX.x, sin(at.x / max(_GrabY.y, 0.001) + _Time.x * _GrabY.z) * _GrabY.x);
    color = texture(uSource, at + heat / pixels);
    vec2 bent = wave(at) / pixels, far = (1.0 - abs(at * 2.0 - 1.0)) / max(1.0 - _FadeBorder.x, 0.001);
    vec2 along = vec2(at.x * pixels.x / pixels.y, at.y) * 2.0 + _Stream.xy * _Time.x;
    color.rgb = grown(color.rgb, vec2(along.y, far.x) + bent.yx);
    color.rgb = grown(color.rgb, vec2(along.x, far.y) + bent);
#elif defined(CRT)
    vec2 bent = at + vec2(_Sine.y * sin(at.y * 40.0 * max(_Sine.x, 0.0) + _Sine.z) + (chance(vec2(at.y, _Time.x)) - 0.5) * _Noise.x, 0.0) + _Noise.yz;
    float split = 1.5 / pixels.x;
    color.rgb = vec3(texture(uSource, bent + vec2(split, 0.0)).r, texture(uSource, bent).g, texture(uSource, bent - vec2(split, 0.0)).b);
    color.rgb += (vec3(chance(at + _Time.x), chance(at + _Time.x + 1.0), chance(at + _Time.x + 2.0)) - 0.5) * _Noise.w;
    color.rgb *= 1.0 - 0.12 * _Scan.x * step(0.5, fract(at.y * pixels.y / 4.0 + _Time.x * _Scan.y));
    vec2 edge = at * 2.0 - 1.0;
    color.rgb = mix(color.rgb * _Scan.w, _FrameColor.rgb, clamp(dot(edge, edge) * _Scan.z, 0.0, 1.0));
#elif defined(MOTION)
    color = vec4(color.rgb, 1.0) * _AccumOrig.x;
#endif
    oColor = color;
}
