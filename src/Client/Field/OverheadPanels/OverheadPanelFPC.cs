namespace OverheadPanel;

/// <summary>Name, icons and hit points above a character. Nothing is shown yet.</summary>
public partial class OverheadPanelFPC : UIPanel
{
    public OverheadIconCtrl iconCtrl { get; } = new();

    public void InitLifebar()
    {
    }

    public void InitIcon()
    {
    }

    public void UpdateDisplay()
    {
    }
}

/// <summary>The icons beside the name.</summary>
public sealed partial class OverheadIconCtrl
{
    public void StatusEffectCreate(string name)
    {
    }

    public void StatusEffectDelete(string name)
    {
    }

    public void GuildIconUpdate(FieldPlayerController character, bool force)
    {
    }
}
