public partial class CommonUtilBase
{
    public static T? FindKilnComponent<T>() where T : Component => Scenes.FindComponent<T>();
}
