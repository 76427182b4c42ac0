/// <summary>The scene that all maps share. It is empty at first; the current map, its characters and its portals are added to it.</summary>
public static class FieldScene
{
    public const string Name = "SceneField";

    public static void Define() => Scenes.Define(Name, () => new SceneObject(Name).Add<SceneRenderSettings>());
}
