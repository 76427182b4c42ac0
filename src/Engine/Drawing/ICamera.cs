namespace Engine;

/// <summary>What the interface asks of a camera: where things of the world appear. Screen points are pixels from the lower left corner.</summary>
public interface ICamera
{
    /// <summary>The screen point of a point of the world; z is its distance, negative behind the camera.</summary>
    Vector3 WorldToScreen(Vector3 point);

    /// <summary>The line of sight through a screen point; the direction has the length 1.</summary>
    (Vector3 Origin, Vector3 Direction) ScreenToRay(Vector2 pixel);
}
