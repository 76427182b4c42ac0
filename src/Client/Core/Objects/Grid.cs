public class Grid
{
    float m_width_interval;
    float m_height_interval;
    Transform m_transform = null!;

    public float width_interval { set => m_width_interval = value; }
    public float height_iinterval { set => m_height_interval = value; }
    public Transform transform { set => m_transform = value; }

    public void ResetPosition()
    {
        var children = m_transform.Object.Children;
        for (var i = 0; i < children.Count; i++)
            children[i].Transform.LocalPosition = new Vector3(m_width_interval * i, -m_height_interval * i, 0);
    }
}
