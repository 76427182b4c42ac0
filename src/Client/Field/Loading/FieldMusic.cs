using System.Runtime.CompilerServices;

/// <summary>Chooses the music of a map: its normal piece, its piece for the night, or a piece for fights with strong monsters.</summary>
public sealed class FieldMusic : Component
{
    const string NightEnding = "_NIGHT", BattleEnding = "_BATTLE", Battle = "bgm/030_BGM_BATTLE", Victory = "bgm/031_BGM_VICTORY";
    const float BattleReach = 25, BattleFade = 1, UsualFade = 4;
    const int Unhurt = 100;

    /// <summary>Brightness of the stars from which on the music for the night is played.</summary>
    const float NightStars = 0.6f;

    /// <summary>Seconds between two checks for strong monsters, and length of the music after a victory in seconds.</summary>
    const double Pause = 0.5, Jubilation = 28;

    /// <summary>
    /// Minimum number of seconds between two pieces of victory music; seconds for which the battle music goes on after a victory without
    /// such a piece.
    /// </summary>
    const double LeastBetweenVictories = 90, Calm = 12;

    /// <summary>
    /// Seconds for which the position of an interrupted piece is remembered. Players who return within that time hear it continue, fading
    /// in.
    /// </summary>
    const double Remembered = 600;
    const float SoftStart = 1.5f;

    /// <summary>For each interrupted piece: the position at which it stopped, and the time when that happened.</summary>
    static readonly Dictionary<string, (float Time, double Left)> _left = [];

    /// <summary>Film or show that has its own music. The map's music waits until it is over.</summary>
    public static Component? Show { get; set; }

    string? _wanted;
    double _nextLook, _victoryEnd, _nextVictory, _calmEnd;
    FieldPlayerController? _foe;

    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(_left.Clear);

    /// <summary>Returns the music of a map for the current time of day.</summary>
    public static string Of(FieldElement field) =>
        SceneSettings.Daylight.Stars > NightStars && AssetBundleManager.instance.Exists(field.bgm_name + NightEnding) ? field.bgm_name + NightEnding : field.bgm_name;

    /// <summary>Returns the music for fights with strong monsters on a map. Some maps have their own battle music.</summary>
    static string BattleOf(FieldElement field) =>
        AssetBundleManager.instance.Exists(field.bgm_name + BattleEnding) ? field.bgm_name + BattleEnding : Battle;

    /// <summary>
    /// Starts the music of a map, or continues it. Otherwise players who walk through several doors in a row would only hear beginnings.
    /// </summary>
    public static void Enter(AudioClip music)
    {
        var sounds = SceneManager.soundManager;
        var goesOn = _left.Remove(music.Name, out var last) && Clock.Now < last.Left + Remembered;
        sounds.BgmFadeIn(goesOn ? SoftStart : 0, music, checkSameClip: true);
        if (goesOn)
            sounds.BgmTimeSet(last.Time);
    }

    /// <summary>Fades the music out and remembers its position.</summary>
    public static void Leave(float fadeTime)
    {
        var sounds = SceneManager.soundManager;
        if (sounds.bgmAudioSource is { Clip: { } music, Time: var time })
            _left[music.Name] = (time, Clock.Now);
        sounds.BgmFadeOut(fadeTime);
    }

    protected override void OnUpdate()
    {
        if (Clock.Now < _nextLook || NetManager.inst is not { isLoginWorking: false, channelFieldNo: > 0 }
            || SceneManager.inst.currentField is not { bgm_name.Length: > 0 } field
            || GameSystem.inst.dungeonController is { choosesMusic: true } || Show.Exists())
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
        // Some areas within a map have their own music, which is not replaced.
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

        // Strong monsters are those with the special hit point bar of bosses.
        bool IsFought(FieldPlayerController monster) => monster.Exists() && monster is { isDead: false, monster.hp_bar_type: > 0 }
            && (monster.stHpRate < Unhurt || own.foes.IsAttacker(monster))
            && Vector3.DistanceSquared(monster.Transform.Position, own.Transform.Position) < BattleReach * BattleReach;
    }

    // Starts the victory music, unless it was played recently. Where several strong monsters follow one another, the music would otherwise
    // change every few seconds.
    void Win()
    {
        if (Clock.Now < _nextVictory)
            return;
        _calmEnd = 0;
        _victoryEnd = Clock.Now + Jubilation;
        _nextVictory = Clock.Now + LeastBetweenVictories;
    }
}
