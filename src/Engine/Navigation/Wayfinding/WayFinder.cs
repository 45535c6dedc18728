namespace Grimhold.Engine.Wayfinding;

/// <summary>
/// Finds paths for agents with goals of their own, one after the other, with a budget for each frame.
/// </summary>
internal sealed class WayFinder(CellGrid grid)
{
    /// <summary>Enough for a long path or a dozen short ones.</summary>
    private const int CellsPerFrame = 8000;

    private readonly PathSearch _search = new(grid);
    private Agent? _served;
    private int _turn;

    /// <summary>Begins the current search again, since the surface has changed.</summary>
    public void Restart() => _served = null;

    public void Work(List<Agent> agents)
    {
        var budget = CellsPerFrame;
        while (budget > 0)
        {
            if (_served is null && !TryServeNext(agents)) return;
            if (!_search.Continue(ref budget)) return;

            _served!.OwnRoute.Take(_search);
            _served = null;
        }
    }

    /// <summary>Round-robin, so that an agent that keeps changing its mind can't hold up the others.</summary>
    private bool TryServeNext(List<Agent> agents)
    {
        for (var i = 0; i < agents.Count; i++)
        {
            _turn = (_turn + 1) % agents.Count;
            var agent = agents[_turn];
            if (!agent.SeeksWay) continue;

            _served = agent;
            _search.Start(agent.Position.ToGround(), agent.OwnRoute.Wanted.ToGround());
            return true;
        }

        return false;
    }
}
