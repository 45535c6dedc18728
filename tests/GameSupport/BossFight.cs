namespace Grimhold.Tests;

/// <summary>How long the scripted player has fought a boss who was awake, over all his attempts.</summary>
public sealed class BossFight(int world, string room)
{
    public int World => world;
    public string Room => room;
    public double Seconds { get; private set; }

    public void CountFrame() => Seconds += Time.Delta;
}
