/// <summary>Holds what lives as long as the game: the interface, the models and the field's managers.</summary>
public sealed partial class GameSystem : GameSystemBase
{
    public static GameSystem inst { get; private set; } = null!;

    /// <summary>The window that an NPC or a menu opened.</summary>
    public SceneObject? nowWindowManager { get; set; }

    /// <summary>The menu of conveniences.</summary>
    public SceneObject? conveniWindow { get; set; }

    public bool activeConveniWindow => conveniWindow.Exists() && conveniWindow.ActiveInHierarchy;

    /// <summary>The draw that costs nothing now, 0 for none; without a value until the shop was asked.</summary>
    public int? freeGachaNo { get; set; }

    public bool freeGachaChecked => freeGachaNo.HasValue;

    /// <summary>The day on which the shop was asked: the next one has a draw of its own.</summary>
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
