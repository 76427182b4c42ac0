using System.Collections;

/// <summary>The scenes that the player sees before entering a map, and the transitions between them.</summary>
public static class SceneChange
{
    public const string Title = "SceneTitle", CharaSelect = "SceneCharaSelect", CharaMaking = "SceneCharaMaking";

    const float LongFade = 1;

    public static void Define()
    {
        Define(Title, TitleControl.Create);
        Define(CharaSelect, CharacterSelectControl.Create);
        Define(CharaMaking, CharacterCreateControl.Create);

        static void Define(string name, Func<Component> lead) => Scenes.Define(name, () =>
        {
            new SceneObject(name).Add<SceneRenderSettings>();
            lead();
        });
    }

    public static IEnumerator To(string scene, float fadeTime = LongFade)
    {
        FadeView.instance.SetColor(Color.Black);
        yield return FadeView.instance.FadeOutTask(fadeTime);
        yield return Scenes.Load(scene);
    }

    /// <summary>Tells the player that the server has not answered, and returns to the title screen.</summary>
    public static IEnumerator BackToTitle(float fadeTime = LongFade)
    {
        yield return OkDialog.Create(null, "", StringTable.SystemUI1);
        yield return To(Title, fadeTime);
    }
}
