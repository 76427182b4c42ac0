using SystemExtension.GameNumber;
using static StringTable.TableData;

namespace GELM;

/// <summary>A slot in the character list: occupied, free, or available for purchase.</summary>
public sealed class CharacterSelectBar : ButtonControlBase<CharacterSelectBar>
{
    public enum Type { Empty, Chara, Extension }

    [Bound] Text _nameLabel = null!, _profileLabel = null!;
    [Bound] SceneObject _lockIcon = null!, _profileRoot = null!;

    /// <summary>Character in the slot; empty if there is none.</summary>
    public ChrListResponsePacket.LoginCharacterInfo info { get; private set; }

    public Type type { get; private set; }

    public void SetInfo(ChrListResponsePacket.LoginCharacterInfo record)
    {
        if (record.inCharaNo < 1)
        {
            SetEmpty();
            return;
        }
        Show(Type.Chara, record, Markup.Escape(record.inCharaName ?? ""), Color.White);
        _profileLabel.Value = $"{StringTable.GetStringTable(CharacterSelectUI26, record.inCharaNo.DigitText())}\n"
            + $"Lv{record.inLv} {GlobalResources.instance.jobData.GetFullName(record.inJobNo)}";
    }

    public void SetEmpty() => Show(Type.Empty, default, StringTable.GetStringTable(CharacterSelectUI1), Color.White);

    public void SetExtension() => Show(Type.Extension, default, StringTable.GetStringTable(CharacterSelectUI19), new(1, 0.92156863f, 0.015686275f));

    void Show(Type type, ChrListResponsePacket.LoginCharacterInfo record, string name, Color color)
    {
        this.type = type;
        info = record;
        _nameLabel.Value = name;
        _nameLabel.Color = color;
        _profileLabel.Value = "";
        _lockIcon.Active = type == Type.Extension;
        _profileRoot.Active = type == Type.Chara;
    }
}
