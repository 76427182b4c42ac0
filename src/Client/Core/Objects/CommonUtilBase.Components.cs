public partial class CommonUtilBase
{
    public static T? FindKilnComponent<T>() where T : Component => Scenes.FindComponent<T>();

    public static T CreateComponentObject<T>(string name) where T : Component, new() => new SceneObject(name).Add<T>();

    /// <summary>A new copy of a stored object.</summary>
    public static T? InstantinateResource<T>(string resourcePath) where T : Component => Templates.Create(resourcePath)?.Get<T>();

    /// <summary>The stored object itself, to be read or copied.</summary>
    public static T? LoadResource<T>(string resourcePath) where T : Component => Templates.Find(resourcePath)?.Get<T>();
}
