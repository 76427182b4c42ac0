/// <summary>The scene that all fields share. It begins empty; map, characters and portals are added with each field.</summary>
public static class FieldScene
{
    public const string Name = "SceneField";

    public static void Define() => Scenes.Define(Name, () => new SceneObject(Name).Add<SceneRenderSettings>());
}
