using System.Globalization;

namespace Config;

/// <summary>The voice of the character that plays. Without one there is nothing to load or to keep.</summary>
public class CharaUniqueConfig : ConfigBase
{
    const string NoVoice = "NONE_VOICE";

    public string voicePackId = NoVoice;

    public override void Default()
    {
        if (Key != null)
            voicePackId = GlobalResources.instance.constData.GetValue("DefaultVoicePack", (byte)PlayerController.inst.avatarDisplay.sex_no, NoVoice);
    }

    public override void Load()
    {
        if (Key is { } key)
            voicePackId = Preferences.GetText(key, NoVoice);
    }

    public override void Save()
    {
        if (Key is { } key)
            Preferences.Set(key, voicePackId);
    }

    /// <summary>Takes the choice back, since a new body has other voices. Whoever chose silence keeps it.</summary>
    public void Forget()
    {
        if (Key is { } key && Preferences.GetText(key) is not ("" or NoVoice))
            Preferences.Delete(key);
    }

    public override void Replace(ConfigBase config) => voicePackId = ((CharaUniqueConfig)config).voicePackId;

    static string? Key => PlayerController.inst.Exists() && PlayerController.inst.playerNo > 0
        ? PlayerController.inst.playerNo.ToString(CultureInfo.InvariantCulture) + "OptionSoundVoiceID"
        : null;
}
