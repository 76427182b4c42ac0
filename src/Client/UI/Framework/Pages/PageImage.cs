/// <summary>A picture of a page: it goes with the page.</summary>
public sealed class PageImage : RawImage
{
    protected override void OnDestroy() => Texture?.Destroy();
}
