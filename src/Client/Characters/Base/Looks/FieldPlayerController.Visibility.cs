// Transparency and visibility of a character.
public partial class FieldPlayerController
{
    const float PersonFadeRadius = 1.6f, FadeRadius = 3, BigFadeRadius = 8;

    /// <summary>
    /// Radius in metres that must stay free around the line of sight from the camera to the player's own character; distance from that
    /// character within which others may hide it.
    /// </summary>
    const float SightWidth = 0.25f, BesideSight = 0.5f;

    /// <summary>
    /// Objects do not fill their bounding spheres. They hide characters only within this fraction of the sphere's radius.
    /// </summary>
    const float ThingFullness = 0.7f;

    const float HatRadius = 0.5f;
    static readonly Vector3 Hat = new(0, 1.7f, 0);

    readonly Cover _cover = new() { Hint = 0.3f };

    List<Renderer>? _renderers;

    protected float m_alpha = 1;

    /// <summary>Whether the character is transparent now.</summary>
    public bool isTransparent { get; private set; }

    /// <summary>Raised whenever the character's transparency changes.</summary>
    public event Action<float>? UpdateAlphaTask;

    protected bool isChangedModelDisplayForHide { get; private set; }

    public void SetAlpha(float alpha) => m_alpha = alpha;

    /// <summary>Sets whether the character is drawn before or after others. The camera's fade effects need this.</summary>
    public void SetRenderQueue(int queue)
    {
        foreach (var renderer in (ReadOnlySpan<Renderer?>)[viewModelRenderer, rightWeaponObj?.GetBelow<Renderer>(), leftWeaponObj?.GetBelow<Renderer>()])
        {
            if (!renderer.Exists())
                continue;
            foreach (var material in renderer.SharedMaterials)
                material.Queue = queue;
        }
    }

    public void ResetRenderQueue() => SetRenderQueue(-1);

    /// <summary>Hides or shows the character's model, shadow and pet. The character itself stays active.</summary>
    public void ChangeModelRendererForHide(bool hiding)
    {
        CommonUtilBase.RenderChange(Object, !hiding);
        WeaponTrailDispChange(!hiding);
        PetCtrl?.isVisible = !hiding;
        isChangedModelDisplayForHide = hiding;
    }

    /// <summary>Fades characters that are too near to the camera or hide the player's own character.</summary>
    void FadeNearCamera()
    {
        if (IsOwnPC || !Camera.Main.Exists())
            return;
        var eye = Camera.Main.Transform.Position;
        if (Camera.Main.Sight is { } sight && IsBetween(eye, sight))
            _cover.Hides();
        var radius = !IsMob ? PersonFadeRadius : monster is { scale: MonsterElement.SCALE_BIG } ? BigFadeRadius : FadeRadius;
        var way = (eye - Transform.Position) with { Y = 0 };
        LateUpdateAlpha(m_alpha * _cover.Left * (way.Length() < radius ? way.LengthSquared() / (radius * radius) : 1));
    }

    bool IsBetween(Vector3 eye, Vector3 sight)
    {
        var back = (eye - sight).Normalised();
        Sweep.Reset(eye, sight + back * BesideSight - eye, SightWidth);
        if (isObjNPC && viewModelRenderer is MeshRenderer thing)
            return Hides(thing.Bounds.Middle, thing.Bounds.Radius * ThingFullness);
        // From above, the hats of players and NPCs hide characters behind them.
        if (!IsMob)
            return Hides(Transform.Position + Hat, HatRadius);
        foreach (ref readonly var area in damage_areaS.AsSpan())
        {
            if (Hides(area.Center, area.Radius))
                return true;
        }
        return false;

        bool Hides(Vector3 middle, float radius) => Vector3.Dot(middle - sight, back) > BesideSight && Sweep.Hit(part.Reset(middle, radius));
    }

    protected void LateUpdateAlpha(float alpha)
    {
        alpha = Math.Clamp(alpha, 0, 1);
        if (alpha == 1 && !isTransparent)
            return;
        if (!isTransparent)
            _renderers = Object.GetAllBelow<Renderer>();
        foreach (var renderer in _renderers!)
        {
            if (renderer.Exists())
                renderer.Opacity = alpha;
        }
        if (PetCtrl.Exists())
            PetCtrl.SetAlpha(alpha);
        isTransparent = alpha < 1;
        UpdateAlphaTask?.Invoke(m_alpha);
    }

    /// <summary>Makes newly added models of a transparent character transparent as well.</summary>
    void FadeWhatIsNew()
    {
        if (isTransparent)
            _renderers = Object.GetAllBelow<Renderer>();
    }

    void HideFromTheOutset()
    {
        finalStatus.hidding = serverStatus.hidding ?? buf.hide_restTime > 0;
        if (isHiding)
            ChangeModelRendererForHide(true);
    }

    void HideExec()
    {
        if (isRendering && isHiding)
        {
            if (!isChangedModelDisplayForHide)
                ChangeModelRendererForHide(true);
        }
        else if (isRendering)
            ChangeModelRendererForHide(false);
        else if (!isHiding)
        {
            // The character is not drawn at the moment. Its model is shown again as soon as it is drawn.
            isChangedModelDisplayForHide = false;
            WeaponTrailDispChange(true);
        }
    }
}
