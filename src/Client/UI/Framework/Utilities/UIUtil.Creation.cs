// Creates interface objects from templates. Callers need not check the results for null, because the content build fails if a template is
// missing.
public static partial class UIUtil
{
    public static SceneObject CreateUI(string path) => Templates.Create(path)!;

    public static SceneObject CreateUI(string path, SceneObject? parent) => CreateUI(Templates.Find(path), parent);

    public static SceneObject CreateUI(string path, Component? parent) => CreateUI(path, parent?.Object);

    /// <summary>
    /// The layer is turned into its object through CanvasManager.instance, so the manager must
    /// exist before this is called.
    /// </summary>
    public static SceneObject CreateUI(string path, CanvasManager.Layer layer) => CreateUI(path, CanvasManager.instance.GetLayer(layer));

    /// <summary>
    /// The overloads that take a parent or a layer end here. A template that does not exist gives
    /// null in spite of the return type, so a wrong path only shows where the caller uses the
    /// result.
    /// </summary>
    public static SceneObject CreateUI(SceneObject? template, SceneObject? parent) => template.Exists() ? template.Clone(parent) : null!;

    public static T CreateUI<T>(string path) where T : class => PartOf<T>(CreateUI(path));

    public static T CreateUI<T>(string path, SceneObject? parent) where T : class => PartOf<T>(CreateUI(path, parent));

    public static T CreateUI<T>(string path, Component? parent) where T : class => PartOf<T>(CreateUI(path, parent));

    public static T CreateUI<T>(string path, CanvasManager.Layer layer) where T : class => PartOf<T>(CreateUI(path, layer));

    public static T CreateUI<T>(SceneObject? template, SceneObject? parent) where T : class => PartOf<T>(CreateUI(template, parent));

    public static T CreateUI<T>(SceneObject? template, CanvasManager.Layer layer) where T : class =>
        CreateUI<T>(template, CanvasManager.instance.GetLayer(layer));

    public static T CreatePanelUI<T>(string path, CanvasManager.Layer layer) where T : UIPanel => CreatePanelUI<T>(Templates.Find(path), layer);

    /// <summary>
    /// Creates the panel without a parent and hands it to the canvas manager with its layer.
    /// CreateUI with a layer would clone it below the layer's object and skip this registration.
    /// </summary>
    public static T CreatePanelUI<T>(SceneObject? template, CanvasManager.Layer layer) where T : UIPanel
    {
        var panel = CreateUI<T>(template, null);
        if (panel.Exists())
            CanvasManager.instance.RegistPanel(layer, panel);
        return panel;
    }

    /// <summary>
    /// Gives null if nothing was created or the copy has no T; the null-forgiving operator hides
    /// this from the compiler.
    /// </summary>
    static T PartOf<T>(SceneObject? made) where T : class => made?.Get<T>()!;
}
