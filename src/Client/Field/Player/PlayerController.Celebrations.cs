using Morvik.Context.PlayerPrefsService;

// Effects that all players see when the character succeeds: a new level, an achievement or a rare item.
public partial class PlayerController
{
    public enum EffectType { LvUp, Achieve, RareDrop, DigialCurrency }

    const int EFFECTTYPE_NUMMAX = 4;
    const float LongCelebration = 4, ShortCelebration = 2;

    readonly SceneObject?[] playingEffObj = new SceneObject?[EFFECTTYPE_NUMMAX];
    readonly bool[] isEffectStock = new bool[EFFECTTYPE_NUMMAX];

    /// <summary>Whether the effect of a new level is delayed, because something else needs the player's attention.</summary>
    public bool IsLvEffectBuildStop { get; set; }

    /// <summary>
    /// Requests an effect, which is played as soon as the player can see it. If it is requested several times before that, it is played
    /// only once.
    /// </summary>
    public void AddEffectStock(EffectType type)
    {
        if (!playingEffObj[(int)type].Exists())
            isEffectStock[(int)type] = true;
    }

    void UpdateBuildEffectTask()
    {
        for (var type = EffectType.LvUp; (int)type < EFFECTTYPE_NUMMAX; type++)
        {
            if (!isEffectStock[(int)type] || playingEffObj[(int)type].Exists() || type == EffectType.LvUp && (IsLvEffectBuildStop || !UIManager.MainUIVisible))
                continue;
            isEffectStock[(int)type] = false;
            Celebrate(type);
        }
        if (playingEffObj[(int)EffectType.LvUp] is { } levelUp && levelUp.Exists() && Camera.Main is { } camera)
            levelUp.Transform.Rotation = Angles.Look(-camera.Transform.Forward with { Y = 0 });
    }

    void Celebrate(EffectType type)
    {
        var effects = SceneManager.effectManager;
        var (effect, seconds, sound) = type switch
        {
            EffectType.LvUp => (effects.GetLevelupObject(), LongCelebration, UISoundManager.SoundType.LevelUp),
            EffectType.Achieve => (effects.GetAchieveEffect(), LongCelebration, default(UISoundManager.SoundType?)),
            EffectType.RareDrop => (effects.GetRareDrop(), ShortCelebration, UISoundManager.SoundType.RareItem),
            _ => (effects.GetDigialCurrencyCoinDrop(), ShortCelebration, UISoundManager.SoundType.RareItem),
        };
        playingEffObj[(int)type] = effect;
        effect?.SetParent(Object, keepWorld: false);
        effect?.Destroy(seconds);
        if (sound is { } heard)
            UISoundManager.PlaySound(heard);
        PetCtrl?.Rejoice();
        if (type != EffectType.LvUp)
            return;
        var news = string.Format(StringTable.LevelBanner, playerStatus.level);
        TweenMessageManager.Instance.AddBannerQueue(() => FadingNotice.Show("GELM/TweenMessage/LevelMessage", news, seconds: 2));
        // The icon reminds the player to spend the status points that came with the new level.
        CharacterConfig.isShowLevelUpIcon = true;
        MenuIconExec.AddIcon(MenuIconDatas.IconKind.LevelUp);
    }
}
