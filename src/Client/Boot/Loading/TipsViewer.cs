using System.Collections;

/// <summary>
/// Shows tips with their pictures, which the player can page through. The current tip is in the middle; the pages beside it are ready for
/// the next swipe.
/// </summary>
public sealed class TipsViewer : Component
{
    public enum PAGE { LEFT, CENTER, RIGHT }

    [Bound] SnapScrollRect snapScrollRect = null!;
    [Bound] RawImage leftImage = null!, centerImage = null!, rightImage = null!;
    [Bound] Button prevButton = null!, nextButton = null!;
    [Bound] Text messageText = null!;
    [Bound] Graphic touchGraphic = null!;

    readonly TipsSelecter _tips = new();
    readonly Dictionary<TipsElement, Texture?> _pictures = [];
    TipsElement? _current;

    /// <summary>Whether the player can turn to another tip now.</summary>
    public bool IsChangeable
    {
        get;
        private set
        {
            field = value;
            touchGraphic.IsHit = value;
        }
    }

    /// <summary>Shows a random tip for the player's level first. Returns false if there are no tips.</summary>
    public bool InitSetting()
    {
        _tips.SetElements(PlayerController.inst.Exists() ? PlayerController.inst.playerStatus.level : 0);
        _current = _tips.Next();
        snapScrollRect.ScrollToImmediate((int)PAGE.CENTER, 0);
        IsChangeable = _current is not null;
        if (_current is not null)
            Show(_current);
        return _current is not null;
    }

    protected override void OnCreate()
    {
        IsChangeable = false;
        snapScrollRect.onPageChangedH.Add(OnPageChanged);
        prevButton.OnClick.Add(() => Turn(PAGE.LEFT));
        nextButton.OnClick.Add(() => Turn(PAGE.RIGHT));
    }

    // Reads keys and gamepad itself, because no control can be selected while a map is loading.
    protected override void OnUpdate()
    {
        if (PadInput.GetButtonDown(PadInput.ActionType.CursorLeft))
            Turn(PAGE.LEFT);
        else if (PadInput.GetButtonDown(PadInput.ActionType.CursorRight))
            Turn(PAGE.RIGHT);
    }

    protected override void OnDestroy()
    {
        foreach (var picture in _pictures.Values)
            picture?.Destroy();
    }

    void Turn(PAGE page)
    {
        if (IsChangeable && !snapScrollRect.animationing)
            snapScrollRect.ScrollTo((int)page, 0, force: false);
    }

    void OnPageChanged(int before, int page)
    {
        if (page != (int)PAGE.CENTER)
            StartTask(Finish((PAGE)page));
    }

    // Completes the turn of a page: the middle page shows the new tip and is scrolled back into view, so that the player can turn further
    // in both directions.
    IEnumerator Finish(PAGE page)
    {
        IsChangeable = false;
        yield return null;
        yield return new Until(() => !snapScrollRect.animationing);
        _current = page == PAGE.RIGHT ? _tips.Next() : _tips.Prev();
        Show(_current!);
        snapScrollRect.ScrollToImmediate((int)PAGE.CENTER, 0);
        IsChangeable = true;
    }

    void Show(TipsElement tip)
    {
        messageText.Value = tip.text.Length > 0 ? tip.text : StringTable.SystemUI43;
        TipsElement[] shown = [_tips.GetPrev()!, tip, _tips.GetNext()!];
        foreach (var (old, picture) in _pictures)
        {
            if (shown.Contains(old))
                continue;
            _pictures.Remove(old);
            picture?.Destroy();
        }
        foreach (var next in shown.Distinct())
        {
            if (_pictures.TryAdd(next, null))
                StartTask(TipsImageManager.LoadImage(picture => Loaded(next, picture), next.image_resource_path));
        }
        ShowPictures();
    }

    void Loaded(TipsElement tip, Texture? picture)
    {
        if (_pictures.ContainsKey(tip))
        {
            _pictures[tip] = picture;
            ShowPictures();
        }
        else
            picture?.Destroy();
    }

    void ShowPictures()
    {
        foreach (var (image, tip) in ((RawImage, TipsElement?)[])[(leftImage, _tips.GetPrev()), (centerImage, _current), (rightImage, _tips.GetNext())])
        {
            image.Texture = tip is null ? null : _pictures.GetValueOrDefault(tip);
            image.Enabled = image.Texture is not null;
        }
    }
}
