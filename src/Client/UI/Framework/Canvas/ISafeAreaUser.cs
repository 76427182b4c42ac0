/// <summary>An object that fits itself into the safe area, the part of the screen without notches and round corners.</summary>
public interface ISafeAreaUser
{
    void Set();
}
