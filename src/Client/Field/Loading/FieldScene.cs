/// <summary>The scene of all fields. It begins empty: map, characters and portals come with the field.</summary>
public static class FieldScene
{
    public const string Name = "SceneField";

    public static void Define() => Scenes.Define(Name, () => new SceneObject(Name).Add<SceneRenderSettings>());
}
