namespace Valley.Battle;

/// <summary>How often two heroes who are near each other stand in one spot, friends or not: there a player can't tell them apart.</summary>
internal sealed class HeapCount(List<HeroEntity> heroes)
{
    private const int Near = 10000;
    private const int OneSpot = 700;

    private int _near;
    private int _inOneSpot;

    /// <summary>Thousandths of all pairs that are near each other.</summary>
    public int Share => (int)CMath.Div(_inOneSpot * 1000L, CMath.Max(1, _near));

    public void Look()
    {
        for (int i = 0; i < heroes.Count; i++)
        {
            for (int j = 0; j < i; j++)
            {
                if (heroes[i].IsDie || heroes[j].IsDie) continue;
                int distance = (heroes[i].LogicPos - heroes[j].LogicPos).magnitudeXz;
                if (distance < Near) _near++;
                if (distance < OneSpot) _inOneSpot++;
            }
        }
    }
}
