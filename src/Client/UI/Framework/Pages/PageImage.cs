/// <summary>A picture of a web page, whose texture is released together with the page.</summary>
public sealed class PageImage : RawImage
{
    protected override void OnDestroy() => Texture?.Destroy();
}
