in vec2 vTexCoord;
out vec4 oColor;

uniform sampler2D uSource;
uniform sampler2D _OverTex;
uniform vec4 _Time, _Fade, _Size, _Power, _Width, _Speed, _Stream, _Blend, _Border, _Filter, _FillColor, _Center, _ScreenSize, _Radius, _InSize, _OutSize;
uniform vec4 _Noise, _Sine, _Scan, _FrameColor, _AccumOrig, _GrabX, _GrabY;

float chance(vec2 at)
{
    return fract(sin(dot(at, vec2(12.9898, 78.233))) * 43758.5453);
}

float grey(vec3 color)
{
    return dot(color, vec3(0.3, 0.59, 0.11));
}

// Bends a place to and fro by pixels, in waves that wander.
vec2 waved(vec2 at, vec2 pixels)
{
    return at + vec2(sin(at.y / max(_Width.x, 0.001) + _Time.x * _Speed.x) * _Power.x, sin(at.x / max(_Width.y, 0.001) + _Time.x * _Speed.y) * _Power.y) / pixels;
}

void main()
{
    vec2 at = vTexCoord, pixels = vec2(textureSize(uSource, 0));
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
    color = texture(uSource, waved(at, pixels));
#elif defined(OVERLAY)
    // Flames and blood come from the edges of the picture.
    vec2 heat = vec2(sin(at.y / max(_GrabX.y, 0.001) + _Time.x * _GrabX.z) * _GrabX.x, sin(at.x / max(_GrabY.y, 0.001) + _Time.x * _GrabY.z) * _GrabY.x);
    color = texture(uSource, at + heat / pixels);
    vec2 edge = abs(at * 2.0 - 1.0);
    float near = smoothstep(_Border.y, 1.0, max(edge.x, edge.y) + _Border.x);
    vec3 over = texture(_OverTex, waved(at, pixels) + _Stream.xy * _Time.x).rgb;
    color.rgb = mix(color.rgb, color.rgb * _Filter.x + over * _Blend.x, near * clamp(_Filter.y + grey(over), 0.0, 1.0));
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
