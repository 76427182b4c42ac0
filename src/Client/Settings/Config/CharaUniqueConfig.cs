namespace Config;

/// <summary>
/// The voice that the player has chosen for their own character. While no character is logged in, nothing is loaded or saved.
/// </summary>
public class CharaUniqueConfig : ConfigBase
{
    const string NoVoice = VoiceSoundManager.NONE_VOICEPACK;

    public string voicePackId = NoVoice;

    public override void Default()
    {
        if (Key is not null)
            voicePackId = GlobalResources.instance.constData.defaultVoicePacks[PlayerController.inst.ownAvatarDisplay.sex_no];
    }

    /// <summary>Loads the character's voice. If the player has not chosen one, the default voice is used.</summary>
    public override void Load()
    {
        Default();
        if (Key is { } key)
            voicePackId = Preferences.GetText(key, voicePackId);
    }

    public override void Save()
    {
        if (Key is { } key)
            Preferences.Set(key, voicePackId);
    }

    /// <summary>
    /// Replaces the chosen voice by the default one after a change of sex, because the other sex has other voices. If the player has chosen
    /// "no voice", that choice is kept.
    /// </summary>
    public void Forget()
    {
        if (Key is { } key && Preferences.GetText(key) is not ("" or NoVoice))
            Preferences.Delete(key);
        Load();
    }

    public override void Replace(ConfigBase config) => voicePackId = ((CharaUniqueConfig)config).voicePackId;

    static string? Key => PlayerController.inst.Exists() && PlayerController.inst.playerNo > 0
        ? CharacterKey.Own + "OptionSoundVoiceID"
        : null;
}
