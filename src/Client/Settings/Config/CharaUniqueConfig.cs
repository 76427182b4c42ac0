namespace Config;

/// <summary>Setting for the voice of the player's own character. Without a character, nothing is loaded or saved.</summary>
public class CharaUniqueConfig : ConfigBase
{
    const string NoVoice = VoiceSoundManager.NONE_VOICEPACK;

    public string voicePackId = NoVoice;

    public override void Default()
    {
        if (Key is not null)
            voicePackId = GlobalResources.instance.constData.defaultVoicePacks[PlayerController.inst.ownAvatarDisplay.sex_no];
    }

    /// <summary>Loads the character's voice, or the default one if the player has not chosen any.</summary>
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

    /// <summary>Deletes the chosen voice, since a new body has other voices. A character without a voice stays silent.</summary>
    public void Forget()
    {
        if (Key is { } key && Preferences.GetText(key) is not ("" or NoVoice))
            Preferences.Delete(key);
    }

    public override void Replace(ConfigBase config) => voicePackId = ((CharaUniqueConfig)config).voicePackId;

    static string? Key => PlayerController.inst.Exists() && PlayerController.inst.playerNo > 0
        ? CharacterKey.Own + "OptionSoundVoiceID"
        : null;
}
