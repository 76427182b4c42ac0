// What the server says of a character's strength, and how it is shown. Nothing is kept or shown yet.
public partial class FieldPlayerController
{
    public void InitPassibInfo()
    {
    }

    public void InitBufInfo()
    {
    }

    public void InitServerStatus()
    {
    }

    public void InitFinalStatus()
    {
    }

    /// <summary>Shows name, icons and hit points above the character anew.</summary>
    public void LifeBarUpdate(bool nameUpdate, bool iconUpdate)
    {
    }

    /// <summary>Ends the skill that runs.</summary>
    public virtual void StopSkill(bool deleteCollision)
    {
    }
}
