using System.Collections;
using GachaDirection;

namespace PaidShop;

/// <summary>Shows the result of a draw: a film, clouds that drift apart, and the prizes behind them. Each part can be skipped.</summary>
public sealed class GachaDirection : Component
{
    const float FadeTime = 0.4f, CloudWaitSec = 2.4f;

    /// <summary>
    /// Probabilities with which a prize of the highest rarity (SR) first appears as a lower one (N or R). It reveals its true rarity a
    /// moment later.
    /// </summary>
    const float ShareShownAsN = 0.08f, ShareShownAsR = 0.15f;

    /// <summary>Options for showing the result of a prize draw.</summary>
    /// <param name="continueOk">Whether a button offers another draw.</param>
    /// <param name="gemOk">Whether the player's coins are shown.</param>
    /// <param name="ticketOk">Whether the player's tickets are shown.</param>
    /// <param name="skipMovie">Whether to leave out the film, as for draws without rare prizes.</param>
    /// <param name="skipOpen">Whether to leave out the clouds as well, if there is no film.</param>
    public readonly record struct DispData(bool continueOk, bool gemOk, bool ticketOk, bool skipMovie, bool skipOpen);

    GemData gemData = null!;
    PaidShopWindow backWindow = null!;
    MoviePlayerBase moviePlayer = null!;
    Image backgroundImage = null!;
    GachaDirectionGrid? openWindow;
    DirectionSkipPanel? skipPanel;
    SceneObject? cloudEffect;
    SoundController? cloudSe;
    AudioClip? musicBefore;

    /// <summary>Whether prizes are shown or about to be shown.</summary>
    public bool isDirectioning { get; private set; }

    public GameEvent onClickOneMore { get; } = new();
    public GameEvent onClickClose { get; } = new();
    public GameEvent onClickAddGem { get; } = new();
    public GameEvent onClickKill { get; } = new();

    public static GachaDirection Create(GemData gemData, PaidShopWindow backWindow)
    {
        var direction = new SceneObject(nameof(GachaDirection)).Add<GachaDirection>();
        direction.gemData = gemData;
        direction.backWindow = backWindow;
        return direction;
    }

    public TaskHandle StartDirection(GachaPurchaseInfo info, DispData dispData) => StartTask(DirectionTask(isContinue: false, info, dispData));

    public TaskHandle StartContinueDirection(GachaPurchaseInfo info, DispData dispData) => StartTask(DirectionTask(isContinue: true, info, dispData));

    /// <summary>Clears the screen before another prize draw.</summary>
    public IEnumerator SleepDirectionTask()
    {
        yield return FadeView.instance.FadeOutTask(FadeTime);
        DestroyResource();
    }

    public IEnumerator EndDirectionTask()
    {
        yield return SleepDirectionTask();
        backgroundImage.Object.Active = false;
        UIUtil.Visible(backWindow, true);
        BringMusicBack();
        yield return FadeView.instance.FadeInTask(FadeTime);
        isDirectioning = false;
    }

    public void UpdateGem()
    {
        if (openWindow.Exists())
            openWindow.frameArea.SetGemValue(gemData.freeGem, gemData.paidGem, gemData.ticket);
    }

    protected override void OnCreate()
    {
        moviePlayer = MoviePlayerBase.Create();
        var background = new SceneObject("GachaDirectionBackground", CanvasManager.instance.GetLayer(CanvasManager.Layer.SceneUI), isUi: true);
        background.Rect!.Fill();
        background.Add<IgnoreSafeArea>();
        backgroundImage = background.Add<Image>();
        background.Active = false;
    }

    // The shop can be closed at any time, even during a film, so everything is stopped here.
    protected override void OnDestroy()
    {
        DestroyResource();
        if (moviePlayer.Exists())
            moviePlayer.Object.Destroy();
        if (backgroundImage.Exists())
            backgroundImage.Object.Destroy();
        if (!isDirectioning)
            return;
        FadeView.instance.Hide();
        // Players who leave the game hear other music now. After a lost connection, the map is loaded again with its music.
        if (NetManager.inst is { isLogin: true })
            BringMusicBack();
    }

    IEnumerator DirectionTask(bool isContinue, GachaPurchaseInfo info, DispData dispData)
    {
        isDirectioning = true;
        FieldMusic.Show = this;
        var fade = FadeView.instance;
        var color = dispData.skipMovie ? Color.White : Color.Black;
        if (!isContinue)
        {
            fade.SetColor(color);
            yield return fade.FadeOutTask(FadeTime);
            UIUtil.Visible(backWindow, false);
            musicBefore = SoundManager.instance.bgmAudioSource.Clip;
        }
        SoundManager.instance.BgmFadeOut(FadeTime);
        backgroundImage.Color = color;
        backgroundImage.Object.Active = true;
        yield return null;
        fade.Hide();

        var highest = SetReversalRarity(info);
        if (!dispData.skipMovie)
            yield return ShowFilm(highest);
        openWindow = CreateGrid(info, dispData);
        backgroundImage.Object.Active = false;
        if (dispData is not { skipMovie: true, skipOpen: true })
            yield return ShowClouds();
        openWindow.SetInfo(info);
        PaidShopManager.tutorialTask?.SetFocus(openWindow, openWindow.closeButton, null);
        UISoundManager.PlaySound(UISoundManager.SoundType.Gacha);
        if (info.gacha_prize.Exists(prize => prize.rare == GachaPrize.RaritySR))
            EffectManager.StartGachaRare2Effect();
        yield return SoundManager.instance.BgmCrossFade("bgm/801_BGM_GACHA_RESULT");
    }

    IEnumerator ShowFilm(int rarity)
    {
        var isReady = false;
        var isOver = false;
        skipPanel = DirectionSkipPanel.Create(() => isOver = true);
        yield return moviePlayer.Load(ready => isReady = ready, GetMoviePath(rarity));
        if (isReady && !isOver)
        {
            var sound = SceneManager.inst.soundConfig;
            moviePlayer.OnPlayEnd = () => isOver = true;
            moviePlayer.Play();
            moviePlayer.SetVolume(sound.isMuteBgm, sound.bgmVolume);
            yield return new Until(() => isOver);
        }
        moviePlayer.OnPlayEnd = null;
        moviePlayer.Unload();
        skipPanel.Object.Destroy();
    }

    IEnumerator ShowClouds()
    {
        var isOver = false;
        skipPanel = DirectionSkipPanel.Create(() => isOver = true);
        yield return AssetBundleManager.instance.LoadAssetBundleObject((_, effect) => cloudEffect = (effect as SceneObject)?.Clone(), "effect/efc_gacya/pe_cloud");
        if (cloudEffect is not null)
        {
            EffectManager.PutOnUI(cloudEffect);
            cloudEffect.Active = true;
        }
        var end = Clock.Now + CloudWaitSec;
        var sounds = SoundManager.instance;
        sounds.AddSound2D(sound => cloudSe = sound, "Sound/120_SYS_GACHA_CLOUD", sounds.audioListenerTransform?.Position ?? default);
        yield return new Until(() => isOver || Clock.Now >= end);
        if (isOver)
        {
            cloudEffect?.Destroy();
            SoundManager.instance.RemoveSound(cloudSe);
        }
        skipPanel.Object.Destroy();
    }

    GachaDirectionGrid CreateGrid(GachaPurchaseInfo info, DispData dispData)
    {
        var grid = GachaDirectionGrid.Create(info.name, dispData, gemData);
        grid.frameArea.onClickAddPaidGem.Add(onClickAddGem.Raise);
        grid.frameArea.onClickKill.Add(onClickKill.Raise);
        grid.onClickClose.Add(onClickClose.Raise);
        grid.onClickContinue.Add(onClickOneMore.Raise);
        return grid;
    }

    void DestroyResource()
    {
        foreach (var part in (Component?[])[openWindow, skipPanel])
        {
            if (part.Exists())
                part.Object.Destroy();
        }
        if (cloudEffect.Exists())
            cloudEffect.Destroy();
        openWindow = null;
        skipPanel = null;
        cloudEffect = null;
    }

    void BringMusicBack()
    {
        FieldMusic.Show = null;
        if (musicBefore is null)
            SoundManager.instance.BgmFadeOut(FadeTime);
        else
            SoundManager.instance.BgmCrossFade(FadeTime, musicBefore);
    }

    /// <summary>Chooses the rarity with which each prize first appears, and returns the highest of them.</summary>
    static int SetReversalRarity(GachaPurchaseInfo info)
    {
        foreach (var prize in info.gacha_prize)
        {
            var luck = prize.rare == GachaPrize.RaritySR ? GameRandom.Range(0f, 1f) : 1;
            prize.dispRare = luck < ShareShownAsN ? GachaPrize.RarityN : luck < ShareShownAsN + ShareShownAsR ? GachaPrize.RarityR : prize.rare;
        }
        return info.gacha_prize.Select(prize => prize.dispRare).DefaultIfEmpty().Max();
    }

    static string GetMoviePath(int rarity) => rarity switch
    {
        GachaPrize.RaritySR => "movie/MOR_GACYA_SR/MOR_GACYA_SR",
        GachaPrize.RarityR => "movie/MOR_GACYA_R/MOR_GACYA_R",
        _ => "movie/MOR_GACYA_N/MOR_GACYA_N",
    };
}
