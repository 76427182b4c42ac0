/// <summary>Fits itself to the part of the screen that notches and round corners leave free.</summary>
public interface ISafeAreaUser
{
    void Set();
}
