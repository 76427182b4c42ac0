namespace Config;

/// <summary>The voice of the character that plays. Without one there is nothing to load or to keep.</summary>
public class CharaUniqueConfig : ConfigBase
{
    const string NoVoice = VoiceSoundManager.NONE_VOICEPACK;

    public string voicePackId = NoVoice;

    public override void Default()
    {
        if (Key is not null)
            voicePackId = GlobalResources.instance.constData.defaultVoicePacks[PlayerController.inst.ownAvatarDisplay.sex_no];
    }

    /// <summary>Without a choice it is the usual voice.</summary>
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

    /// <summary>Takes the choice back, since a new body has other voices. Silence stays.</summary>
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
