/// <summary>Owns everything that exists as long as the game runs: the interface, the player's data and the managers of the map.</summary>
public sealed partial class GameSystem : GameSystemBase
{
    public static GameSystem inst { get; private set; } = null!;

    /// <summary>
    /// Window that was opened from the main menu or by an NPC. Other windows of this kind cannot be opened until it has closed.
    /// </summary>
    public SceneObject? nowWindowManager { get; set; }

    /// <summary>The travel menu.</summary>
    public SceneObject? conveniWindow { get; set; }

    public bool activeConveniWindow => conveniWindow.Exists() && conveniWindow.ActiveInHierarchy;

    /// <summary>ID of the shop draw (gacha) that is free now; 0 if there is none, null until the shop has been asked.</summary>
    public int? freeGachaNo { get; set; }

    public bool freeGachaChecked => freeGachaNo.HasValue;

    /// <summary>Day on which the shop was last asked for the free draw. The free draw changes every day.</summary>
    public DateOnly freeGachaDay { get; set; }

    public bool isInTutorial => !achieveData.CheckAchieveClear(GlobalResources.instance.constData.tutorialClearAchieveNo);

    internal void ForgetCharacter()
    {
        isBagFull = false;
        freeGachaNo = null;
        freeGachaDay = default;
        _isExtendAuto = false;
        statusEffectData.Clear();
    }

    protected override void OnCreate()
    {
        Object.KeepAcrossScenes();
        base_inst = this;
        inst = this;
        new SceneObject(nameof(UIManager), Object).Add<UIManager>();
        CreateModels();
    }

    protected override void OnDestroy()
    {
        if (inst == this)
        {
            base_inst = null!;
            inst = null!;
        }
    }
}
