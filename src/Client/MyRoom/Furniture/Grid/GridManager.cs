/// <summary>Displays the floor cells below a piece of furniture while the player moves it.</summary>
public sealed class GridManager : Component
{
    [Bound] SceneObject _cell = null!;
    [Bound] float m_clearance = 0.1f;

    readonly List<SceneObject> m_grids = [];
    bool m_fits = true;

    /// <summary>
    /// Whether the piece of furniture can stand at its current position. The colour of the displayed cells depends on this.
    /// </summary>
    public bool fits
    {
        set
        {
            if (m_fits == value)
                return;
            m_fits = value;
            m_grids.ForEach(Paint);
        }
    }

    public void CreateGrid(bool[][] cells, float interval)
    {
        ClearGrid();
        for (var row = 0; row < cells.Length; row++)
        {
            for (var column = 0; column < cells[row].Length; column++)
            {
                if (!cells[row][column])
                    continue;
                var marker = _cell.Clone(Object);
                marker.Transform.Place(new(column * interval + 0.5f, 0, 0.5f - (row + 1) * interval), Quaternion.Identity, new(interval - m_clearance));
                marker.Active = true;
                Paint(marker);
                m_grids.Add(marker);
            }
        }
    }

    public void ClearGrid()
    {
        m_grids.ForEach(marker => marker.Destroy());
        m_grids.Clear();
    }

    void Paint(SceneObject marker)
    {
        marker.Children[0].Active = m_fits;
        marker.Children[1].Active = !m_fits;
    }
}
