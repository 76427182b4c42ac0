using System.Runtime.CompilerServices;

/// <summary>Chooses the music of a field: its own piece, its piece for the night, or a piece for fights with strong monsters.</summary>
public sealed class FieldMusic : Component
{
    const string NightEnding = "_NIGHT", BattleEnding = "_BATTLE", Battle = "bgm/030_BGM_BATTLE", Victory = "bgm/031_BGM_VICTORY";
    const float BattleReach = 25, BattleFade = 1, UsualFade = 4;
    const int Unhurt = 100;

    /// <summary>Brightness of the stars from which on the piece for the night is played.</summary>
    const float NightStars = 0.6f;

    /// <summary>Seconds between two checks for foes, and length of the music after a victory.</summary>
    const double Pause = 0.5, Jubilation = 28;

    /// <summary>
    /// Least seconds between two celebrated victories, and seconds for which the battle music goes on after a victory that is not
    /// celebrated.
    /// </summary>
    const double LeastBetweenVictories = 90, Calm = 12;

    /// <summary>
    /// Seconds for which a piece remembers its position. Players who come back in that time hear it go on from there, softly at first.
    /// </summary>
    const double Remembered = 600;
    const float SoftStart = 1.5f;

    /// <summary>Position at which each piece was left, and the time of that.</summary>
    static readonly Dictionary<string, (float Time, double Left)> _left = [];

    string? _wanted;
    double _nextLook, _victoryEnd, _nextVictory, _calmEnd;
    FieldPlayerController? _foe;

    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(_left.Clear);

    /// <summary>The music of a field at this time of the day.</summary>
    public static string Of(FieldElement field) =>
        SceneSettings.Daylight.Stars > NightStars && AssetBundleManager.instance.Exists(field.bgm_name + NightEnding) ? field.bgm_name + NightEnding : field.bgm_name;

    /// <summary>Music for fights with strong monsters in a field. Some fields have a battle piece of their own.</summary>
    static string BattleOf(FieldElement field) =>
        AssetBundleManager.instance.Exists(field.bgm_name + BattleEnding) ? field.bgm_name + BattleEnding : Battle;

    /// <summary>
    /// Begins the music of a field, or resumes it. Players who pass through a door within seconds would otherwise hear only beginnings.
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
        // Places within a field may have music of their own, which is left alone.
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

        // Strong monsters are those with a special life bar.
        bool IsFought(FieldPlayerController monster) => monster.Exists() && monster is { isDead: false, monster.hp_bar_type: > 0 }
            && (monster.stHpRate < Unhurt || own.foes.IsAttacker(monster))
            && Vector3.DistanceSquared(monster.Transform.Position, own.Transform.Position) < BattleReach * BattleReach;
    }

    // Where strong monsters follow one another, the music would otherwise change every few seconds.
    void Win()
    {
        if (Clock.Now < _nextVictory)
            return;
        _calmEnd = 0;
        _victoryEnd = Clock.Now + Jubilation;
        _nextVictory = Clock.Now + LeastBetweenVictories;
    }
}
