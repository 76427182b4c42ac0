/*
 * Loads the models named in a conversation's tags and shows, moves, animates or hides them as the
 * pages turn. LoadModel and LoadAvatar put hidden, prepared models into modelDictionary under the
 * key from the tag, while ExtractingCell waits for their callbacks. UpdateScene later passes each
 * tag to SwitchModelTask, which finds the model by that key and applies the tag's attributes. The
 * stage is created on first use, and DestroyModels removes it together with the models when the
 * window is destroyed.
 */
using System.Globalization;
using static PagedMessageTags;

// Characters beside the text of a conversation: copies of NPCs on the map, other models, and the player's character in costumes.
public partial class PagedMessageWindow
{
    const string ModelSpacePath = "GELM/PagedMessageWindow/PagedMessageModelSpace";
    const float MoveTime = 0.5f;
    const byte AllWeapons = 255;

    /// <summary>
    /// Model is null while an asset is loading and stays null if that fails. SexNo selects the
    /// motion data in PlayMotion; models from asset bundles use 0.
    /// </summary>
    sealed record StagedModel(SceneObject? Model, int SexNo)
    {
        public Animator? Animation { get; } = Model?.GetBelow<Animator>();
    }

    [Bound] GELM.Preview.PreviewPanel modelPanel = null!;
    readonly Dictionary<string, StagedModel> modelDictionary = [];
    readonly Dictionary<string, string> modelPlayMotionDict = [];
    PagedMessageModelSpace? _modelSpace;

    PagedMessageModelSpace modelSpace
    {
        get
        {
            if (_modelSpace.Exists())
                return _modelSpace;
            _modelSpace = UIUtil.CreateUI<PagedMessageModelSpace>(ModelSpacePath);
            modelPanel.Object.Active = true;
            // The event delivers only later textures, so the current one is also passed directly.
            // While that is null, the stage's camera stays off.
            modelPanel.onRenderTextureUpdated.Add(_modelSpace.SetRenderTexture);
            _modelSpace.SetRenderTexture(modelPanel.renderTexture);
            return _modelSpace;
        }
    }

    /// <summary>
    /// Each path must call result once, because ExtractingCell waits until the page's loading count
    /// is back at zero. The dictionary entry is stored before that call, so the model is ready when
    /// the page appears.
    /// </summary>
    public void LoadModel(Action<bool> result, string path)
    {
        if (modelDictionary.ContainsKey(path))
        {
            result(true);
            return;
        }
        // The first item tells a special key whose character is missing from an ordinary asset
        // path. The former fails without an entry and is not looked up as an asset.
        var person = path.ToLowerInvariant() switch
        {
            var key when key == MODEL_SPECIALPATH_NPC => (true, fromNPC),
            var key when key == MODEL_SPECIALPATH_PLAYER => (true, PlayerController.inst),
            _ => (false, null),
        };
        if (person is (true, var copied))
        {
            var figure = copied.Exists() ? copied.charAnim : null;
            if (figure.Exists())
            {
                var copy = Prepare(figure.Object.Clone());
                // Makes the copy of the player's character opaque, because a hidden character is transparent on the map.
                copy.GetAllBelow<Renderer>().ForEach(renderer => renderer.Opacity = 1);
                modelDictionary[path] = new(copy, copied!.avatarDisplay.sex_no);
            }
            result(figure.Exists());
            return;
        }
        // Reserves the key before loading, so a second tag with the same path does not load it
        // again. The first request still holds the page's loading count. The key has no quality
        // suffix, because tags are looked up without it.
        modelDictionary[path] = new(null, 0);
        var suffix = SceneManager.inst.Exists() ? SceneManager.inst.graphicConfig.LowNpcSuffix : "";
        AssetBundleManager.instance.LoadAssetBundleObject((_, asset) =>
        {
            if (this.Exists() && asset is SceneObject model)
                modelDictionary[path] = new(Prepare(model.Clone()), 0);
            result(asset is not null);
        }, path + suffix, AssetBundleManager.LoadPriority.Height, AssetBundleManager.CacheLifeTime.Scene);
    }

    public void LoadAvatar(Action<bool> result, string path)
    {
        if (modelDictionary.ContainsKey(path))
        {
            result(true);
            return;
        }
        // Text that is not a whole number gives 0, which is then looked up like any other number.
        _ = int.TryParse(path, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number);
        if (GlobalResources.instance.avatarsData.Find(number) is not { } avatar)
        {
            result(false);
            return;
        }
        modelDictionary[path] = new(null, 0);
        var isLow = SceneManager.inst.Exists() && SceneManager.inst.graphicConfig.UseNpcLowQuality;
        StartTask(avatargen.AvatarGenerateTask((model, look) =>
        {
            if (this.Exists() && model is not null)
                modelDictionary[path] = new(Prepare(model), look.sex_no);
            result(model is not null);
        }, avatar.avatarDisplay.Clone(), Object, isLow, isForceLoad: true, isLevelMaxBonus: false));
    }

    /// <summary>
    /// Carries out one model tag. For "npc;anchor=left;motion=wave" the key is "npc" and the other
    /// two parts are attributes. A key without a loaded model is ignored.
    /// </summary>
    public void SwitchModelTask(string path)
    {
        if (PartsOf(path) is not [var key, .. var parts] || modelDictionary.GetValueOrDefault(key) is not { Model: { } model } staged || !model.Exists())
            return;
        if (parts.Contains(MODEL_DELETE_PATH))
        {
            // Only hides the model, so a later page can show it again. The life bars return once
            // no staged model is active.
            model.Active = false;
            if (!modelDictionary.Values.Any(other => other.Model is { Active: true }))
                CanvasManager.instance.SetLayerVisible(true, CanvasManager.Layer.LifeBar);
            return;
        }
        string Part(string kind) => parts.FirstOrDefault(part => part.StartsWith(kind, StringComparison.Ordinal)) ?? "";
        var isNew = !model.Active;
        // A hidden model without a valid anchor goes to the centre, so a tag with just a key is
        // enough to show it. A visible one keeps its place.
        var anchor = ParseAnchorTag(Part(MODEL_TAG_ANCHOR)) ?? (isNew ? PagedMessageModelSpace.Anchor.Center : null);
        var offset = ParseOffsetTag(Part(MODEL_TAG_OFFSET));
        var angle = ParseAngleTag(Part(MODEL_TAG_ANGLE));
        if (anchor is not null || offset is not null || angle is not null)
        {
            model.Active = true;
            var root = anchor is null ? null : Array.Find(modelSpace.modelRoots, pair => pair.anchor == anchor)?.root;
            // A missing value falls back to the target of the last movement, not to the current
            // position. A model at 40 on its way to 100 therefore still ends at 100 if the next
            // tag changes only its angle.
            SwitchModelRoot(root,
                offset ?? model.Get<PositionTween>()?.To ?? model.Transform.LocalPosition,
                angle ?? model.Get<RotationTween>()?.To ?? model.Transform.LocalAngles, model, isNew);
        }
        if (ParseMotionTag(Part(MODEL_TAG_MOTION)) is { Length: > 0 } motion)
            PlayMotion(key, staged, motion);
        CanvasManager.instance.SetLayerVisible(false, CanvasManager.Layer.LifeBar);
    }

    public static PagedMessageModelSpace.Anchor? ParseAnchorTag(string? tag)
    {
        var value = ValueOf(tag, MODEL_TAG_ANCHOR).ToLowerInvariant();
        return value == MODEL_ANCHOR_CENTER ? PagedMessageModelSpace.Anchor.Center
            : value == MODEL_ANCHOR_RIGHT ? PagedMessageModelSpace.Anchor.Right
            : value == MODEL_ANCHOR_LEFT ? PagedMessageModelSpace.Anchor.Left
            : null;
    }

    public static string ParseMotionTag(string? tag) => ValueOf(tag, MODEL_TAG_MOTION);

    public static Vector3? ParseOffsetTag(string? tag) => VectorOf(ValueOf(tag, MODEL_TAG_OFFSET));

    public static Vector3? ParseAngleTag(string? tag) => VectorOf(ValueOf(tag, MODEL_TAG_ANGLE));

    // Moves a model to another position beside the text. A visible model moves gradually; a new one appears there at once.
    static void SwitchModelRoot(SceneObject? root, Vector3 offset, Vector3 angle, SceneObject model, bool immediately)
    {
        // Changing the parent comes first, because the start of the movement is read below in the
        // new parent's coordinates. Keeping the world position prevents a visible model from
        // jumping.
        if (root.Exists())
            model.SetParent(root, keepWorld: !immediately);
        if (immediately)
        {
            model.Transform.LocalPosition = offset;
            model.Transform.LocalAngles = angle;
            return;
        }
        PositionTween.Begin(model, model.Transform.LocalPosition, offset, MoveTime);
        RotationTween.Begin(model, Wrap(model.Transform.LocalAngles), angle, MoveTime);

        static Vector3 Wrap(Vector3 angles) => new(Angles.Difference(0, angles.X), Angles.Difference(0, angles.Y), Angles.Difference(0, angles.Z));
    }

    void PlayMotion(string key, StagedModel staged, string motion)
    {
        if (staged.Animation is not { } animation || !animation.Exists())
            return;
        // Recorded before any loading, so that a clip arriving late can be compared with the
        // latest request for this model.
        modelPlayMotionDict[key] = motion;
        if (animation.Has(motion))
        {
            animation.Play(motion);
            return;
        }
        if (GlobalResources.instance.sysMotionData.Find((byte)staged.SexNo, AllWeapons, 0, motion) is not { } found)
            return;
        MotionManager.instance.GetAnimationClip(clip =>
        {
            // Ignores the loaded animation if another one has been requested in the meantime.
            if (clip is null || !animation.Exists() || animation.Has(motion) || modelPlayMotionDict.GetValueOrDefault(key) != motion)
                return;
            animation.Add(clip, motion);
            animation.Play(motion);
        }, found);
    }

    /// <summary>
    /// Models start inactive, which hides them during loading and lets SwitchModelTask recognise a
    /// new one. Reading modelSpace here creates the stage if necessary.
    /// </summary>
    SceneObject Prepare(SceneObject model)
    {
        AvatarUtil.SetPreviewShader(model);
        model.Active = false;
        AvatarUtil.SetBillBoardCamera(modelSpace.modelCamera, model);
        CommonApiBase.SetLayer(model.Transform, MorvikLayerMask.inst.PREVIEW);
        return model;
    }

    void DestroyModels()
    {
        // Models are destroyed one by one, because they are placed under the stage only when first
        // shown. The check below uses the field, since the property would create a stage just to
        // destroy it.
        foreach (var staged in modelDictionary.Values)
            staged.Model?.Destroy();
        modelDictionary.Clear();
        if (_modelSpace.Exists())
            _modelSpace.Object.Destroy();
    }

    /// <summary>
    /// Gives "left" for "anchor=left", and an empty text if the tag is null or has nothing after
    /// its prefix.
    /// </summary>
    static string ValueOf(string? tag, string kind) => tag?.Length > kind.Length ? tag.Replace(kind, "") : "";

    static Vector3? VectorOf(string value)
    {
        var numbers = value.Split(',')
            .Select(part => float.TryParse(part, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : float.NaN)
            .ToArray();
        // Accepts exactly three numbers, such as "10,-5,0". A part that cannot be read becomes NaN
        // and makes the sum NaN, so "10,x,0" gives null, as does "10,5".
        return numbers is [var x, var y, var z] && !float.IsNaN(x + y + z) ? new(x, y, z) : null;
    }
}
