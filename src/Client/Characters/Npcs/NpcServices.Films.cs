using System.Collections;
using GachaDirection;

// People who show a film. It covers everything and ends early when the player touches it.
public static partial class NpcServices
{
    static IEnumerator ShowFilm(NPCElement npc)
    {
        // The path, the seconds for which the server is to wait, and the number that the person names.
        if (GlobalResources.instance.constData.FindList("CollaboMovieName").Find(row => row.GetValue<int>(index: 2) == npc.shopNo) is not { } film)
            yield break;
        var player = MoviePlayerBase.Create();
        var night = new SceneObject("Night", CanvasManager.instance.GetLayer(CanvasManager.Layer.UIEffect), isUi: true);
        try
        {
            CommonApi.SetServerSessionTimeOut(film.GetValue<int>(index: 1));
            Cover(night, player.Stop);
            var isThere = false;
            yield return player.Load(answer => isThere = answer, film.value[0] ?? "");
            if (!isThere)
                Log.Warning("people", $"{npc.name} cannot show the film '{film.value[0]}': it is missing.");
            else
            {
                player.Play();
                yield return new Until(() => !player.isPlaying);
            }
        }
        finally
        {
            player.Object.Destroy();
            night.Destroy();
            CommonApi.SetServerSessionTimeOut(0);
        }
    }

    static void Cover(SceneObject night, Action onTouch)
    {
        night.Rect!.Fill();
        night.Add<IgnoreSafeArea>();
        night.Add<Image>().Color = Color.Black;
        night.Add<Button>().OnClick.Add(onTouch);
    }
}
