public sealed partial class CanvasManager
{
    /// <summary>
    /// FindOrCreate adds a layer at its first use and keeps the list in ascending layer order.
    /// </summary>
    readonly List<LayerInfo> _layerList = [];

    public IReadOnlyList<LayerInfo> layerList => _layerList;

    /// <summary>Root object of a layer; null only if the layer does not exist.</summary>
    public SceneObject GetLayer(Layer layer) => FindOrCreate(layer)?.root!;

    public void RegistPanel(Layer layer, UIPanel panel, bool isSetParent = true)
    {
        if (FindOrCreate(layer) is not { } info)
            return;
        if (isSetParent)
            panel.Object.SetParent(info.root, keepWorld: false);
        info.panelList.Add(panel);
        requestCheckForwardPanel = true;
    }

    public void UnregistPanel(Layer layer, UIPanel panel) => FindOrCreate(layer)?.panelList.Remove(panel);

    /// <summary>
    /// Changes only the opacity of layers that already exist. A layer that is created later does
    /// not take over an earlier call.
    /// </summary>
    public void SetLayerVisible(bool visible, params Layer[] layers)
    {
        foreach (var info in _layerList)
        {
            if (layers.Contains(info.layer) && info.root.Exists())
                info.root.GroupState.Alpha = visible ? 1 : 0;
        }
    }

    /// <summary>
    /// Bit n of the mask stands for the layer with the value n, so Dialog, which is 7, is chosen by
    /// 128. Bit 0 matches no layer, because the values start at 1.
    /// </summary>
    public void SetLayerVisible(int bitMask, bool visible) =>
        SetLayerVisible(visible, [.. settingDict.Keys.Where(layer => (bitMask & 1 << (int)layer) != 0)]);

    public bool GetLayerVisible(Layer layer) => Find(layer) is { } info && info.root.Exists() && info.root.GroupState.Alpha > 0;

    /// <summary>
    /// Destroys the layers that do not outlive a scene, with their lists of panels. FindOrCreate
    /// builds such a layer again, empty, when it is next needed.
    /// </summary>
    public void Reset() => Destroy(info => !info.setting.isStatic);

    void OnSceneUnloaded(Scene scene)
    {
        if (!scene.IsBundled)
            Reset();
    }

    void Destroy(Predicate<LayerInfo> which)
    {
        // FindAll returns a list of its own, so removing from _layerList does not disturb the
        // loop.
        foreach (var info in _layerList.FindAll(which))
        {
            _layerList.Remove(info);
            info.root.Destroy();
        }
    }

    LayerInfo? Find(Layer layer) => _layerList.Find(info => info.layer == layer);

    LayerInfo? FindOrCreate(Layer layer)
    {
        if (Find(layer) is { } known)
            return known;
        if (!settingDict.TryGetValue(layer, out var setting))
            return null;
        var parent = (setting.canvas == CanvasType.CameraCanvas ? canvas : overlayCanvas).Object;
        var root = new SceneObject($"{layer}", parent, isUi: true);
        // Must come before SafeRect is added, because SafeRect takes the anchors it finds at its
        // creation as its defaults.
        root.Rect.Fill();
        root.Add<SafeRect>();

        var info = new LayerInfo(layer, root, setting);
        _layerList.Add(info);
        _layerList.Sort(static (a, b) => a.layer.CompareTo(b.layer));
        // Counts the positions separately for each canvas, because the roots have different
        // parents. With MainUI, Dialog and Fade, the first two get 0 and 1 on the camera canvas,
        // and Fade gets 0 on the overlay canvas.
        foreach (var canvasType in Enum.GetValues<CanvasType>())
        {
            var index = 0;
            foreach (var other in _layerList)
            {
                if (other.setting.canvas == canvasType)
                    other.root.SiblingIndex = index++;
            }
        }
        return info;
    }
}
