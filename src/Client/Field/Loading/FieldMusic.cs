using System.Runtime.CompilerServices;

/// <summary>Chooses between the pieces of a field: its own, that of its night, and others while something strong is fought.</summary>
public sealed class FieldMusic : Component
{
    const string NightEnding = "_NIGHT", BattleEnding = "_BATTLE", Battle = "bgm/030_BGM_BATTLE", Victory = "bgm/031_BGM_VICTORY";
    const float BattleReach = 25, BattleFade = 1, UsualFade = 4;
    const int Unhurt = 100;

    /// <summary>It is night when the stars are as bright as this.</summary>
    const float NightStars = 0.6f;

    /// <summary>Seconds between two looks around, and for how long a victory is played.</summary>
    const double Pause = 0.5, Jubilation = 28;

    /// <summary>Who wins again within the first of these seconds is not celebrated; then the battle's piece goes on for the second.</summary>
    const double LeastBetweenVictories = 90, Calm = 12;

    /// <summary>A player who comes back within this many seconds hears a piece go on where it was, and softly at first.</summary>
    const double Remembered = 600;
    const float SoftStart = 1.5f;

    /// <summary>Where pieces were left, and when.</summary>
    static readonly Dictionary<string, (float Time, double Left)> _left = [];

    string? _wanted;
    double _nextLook, _victoryEnd, _nextVictory, _calmEnd;
    FieldPlayerController? _foe;

    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(_left.Clear);

    /// <summary>The music of a field at this time of the day.</summary>
    public static string Of(FieldElement field) =>
        SceneSettings.Daylight.Stars > NightStars && AssetBundleManager.instance.Exists(field.bgm_name + NightEnding) ? field.bgm_name + NightEnding : field.bgm_name;

    /// <summary>What is played while something strong is fought there. Where somebody rules, that is a piece of its own.</summary>
    static string BattleOf(FieldElement field) =>
        AssetBundleManager.instance.Exists(field.bgm_name + BattleEnding) ? field.bgm_name + BattleEnding : Battle;

    /// <summary>Begins the music of a field, or goes on with it. Through a door one passes in seconds, and would know nothing but beginnings.</summary>
    public static void Enter(AudioClip music)
    {
        var sounds = SceneManager.soundManager;
        var goesOn = _left.Remove(music.Name, out var last) && Clock.Now < last.Left + Remembered;
        sounds.BgmFadeIn(goesOn ? SoftStart : 0, music, checkSameClip: true);
        if (goesOn)
            sounds.BgmTimeSet(last.Time);
    }

    /// <summary>Lets the music die away and remembers how far it has come.</summary>
    public static void Leave(float fadeTime)
    {
        var sounds = SceneManager.soundManager;
        if (sounds.bgmAudioSource is { Clip: { } music, Time: var time })
            _left[music.Name] = (time, Clock.Now);
        sounds.BgmFadeOut(fadeTime);
    }

    protected override void OnUpdate()
    {
        if (Clock.Now < _nextLook || NetManager.inst is not { isLoginWorking: false } || SceneManager.inst.currentField is not { bgm_name.Length: > 0 } field
            || GameSystem.inst.dungeonController is { choosesMusic: true })
            return;
        _nextLook = Clock.Now + Pause;
        _wanted ??= Of(field);
        LookForFoes();
        var music = Of(field);
        var fade = UsualFade;
        var isBattle = _foe is not null || Clock.Now < _calmEnd;
        if (isBattle || Clock.Now < _victoryEnd)
        {
            music = isBattle ? BattleOf(field) : Victory;
            fade = BattleFade;
        }
        var sounds = SceneManager.soundManager;
        // Places within a field may have music of their own: it is left alone.
        if (sounds.bgmAudioSource.Clip is { } playing && (music == _wanted || playing.Name != Path.GetFileName(_wanted)))
            return;
        _wanted = music;
        sounds.BgmCrossFade(music, fade);
    }

    void LookForFoes()
    {
        var own = PlayerController.inst;
        if (_foe is { isDead: true } && !own.isDead)
            Win();
        if (_foe is null || !IsFought(_foe))
            _foe = own.isDead ? null : SceneManager.mobManager.spownMonsterList.Find(IsFought);
        if (_foe is not null)
        {
            _victoryEnd = 0;
            _calmEnd = Clock.Now + Calm;
        }
        else if (own.isDead)
            _calmEnd = 0;

        // The strong have a life bar of their own kind.
        bool IsFought(FieldPlayerController monster) => monster.Exists() && monster is { isDead: false, monster.hp_bar_type: > 0 }
            && (monster.stHpRate < Unhurt || own.foes.IsAttacker(monster))
            && Vector3.DistanceSquared(monster.Transform.Position, own.Transform.Position) < BattleReach * BattleReach;
    }

    // Where strong monsters come one after the other, the music would change every few seconds.
    void Win()
    {
        if (Clock.Now < _nextVictory)
            return;
        _calmEnd = 0;
        _victoryEnd = Clock.Now + Jubilation;
        _nextVictory = Clock.Now + LeastBetweenVictories;
    }
}
