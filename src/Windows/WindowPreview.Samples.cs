using GELM.Preview;

// Samples for windows that are empty without a game around them stand beside those windows.
public partial class WindowPreview
{
    static readonly Dictionary<string, Func<Component>> Openers = [];
    static readonly List<Action<SceneObject>> Fillers = [];

    /// <summary>Says how a window is opened that takes what it shows when it is created.</summary>
    public static void AddSample(string path, Func<Component> open) => Openers.Add(path, open);

    /// <summary>Says what a part shows in whichever window it stands.</summary>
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
