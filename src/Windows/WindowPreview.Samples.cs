using GELM.Preview;

// Registers sample data for windows that would be empty without a running game. The samples lie beside their windows.
public partial class WindowPreview
{
    static readonly Dictionary<string, Func<Component>> Openers = [];
    static readonly List<Action<SceneObject>> Fillers = [];

    /// <summary>Adds a window that cannot be created without data; the callback opens it with sample data.</summary>
    public static void AddSample(string path, Func<Component> open) => Openers.Add(path, open);

    /// <summary>Adds sample data for a part of windows. The callback fills the part in every window that contains it.</summary>
    public static void AddSample<T>(Action<T> fill) where T : Component => Fillers.Add(window =>
    {
        if (window.GetBelow<T>() is { } part)
            fill(part);
    });

    static void FillIn(SceneObject window)
    {
        foreach (var viewer in window.GetAllBelow<AvatarViewer>())
            viewer.PreviewStart(AvatarUtilBase.GetDefaultAvatar(1));
        foreach (var viewer in window.GetAllBelow<PetViewer>())
            viewer.PreviewStart(int.TryParse(viewer.Object.Tag, out var petNo) ? petNo : GlobalResources.instance.petCollectsData.elements[0].pet_no);
        Fillers.ForEach(fill => fill(window));
    }
}
