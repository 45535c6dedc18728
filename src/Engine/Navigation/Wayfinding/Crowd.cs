using System.Runtime.InteropServices;

namespace Grimhold.Engine.Wayfinding;

/// <summary>All agents of a surface and what they chase.</summary>
internal sealed class Crowd(Surface surface)
{
    /// <summary>
    /// How much of the flow fields is computed in a frame. That renews a usual chase ten times a second.
    /// </summary>
    private const int FieldCellsPerFrame = 8000;

    /// <summary>Agents steer once in this many frames, each group in a different frame.</summary>
    private const int LookUpGroups = 4;

    /// <summary>A move covers less than a cell, so longer frames are taken in parts. In seconds.</summary>
    private const float LongestMove = 0.025f;

    private readonly List<Agent> _agents = [];
    private readonly List<ChaseTarget> _targets = [];
    private readonly List<int> _chasers = [];
    private readonly WayFinder _wayFinder = new(surface.Grid);
    private readonly Throng _throng = new(surface.Grid);
    private int _frame;
    private int _chasedTargets;

    public Agent AddAgent(Vector3 position)
    {
        var agent = new Agent(surface, position);
        _agents.Add(agent);
        return agent;
    }

    public ChaseTarget AddTarget(Vector3 position)
    {
        var target = new ChaseTarget(surface, position);
        _targets.Add(target);
        return target;
    }

    public void Remove(Agent agent) => _agents.Remove(agent);

    public void Remove(ChaseTarget target) => _targets.Remove(target);

    public void Step(float seconds)
    {
        Locate();
        UpdateTargets();
        _wayFinder.Work(_agents);

        _frame++;
        for (var i = _frame % LookUpGroups; i < _agents.Count; i += LookUpGroups) _agents[i].LookUp();

        var parts = (int)MathF.Ceiling(seconds / LongestMove);
        for (var part = 0; part < parts; part++) _throng.Move(_agents, seconds / parts);
    }

    /// <summary>Notes who stands on the surface.</summary>
    public void Locate()
    {
        foreach (var agent in _agents) agent.Locate();
    }

    /// <summary>Moves out the agents that a change of the surface has left inside an obstacle.</summary>
    public void AdaptToSurface()
    {
        foreach (var agent in _agents)
        {
            agent.StepAside();
            agent.OwnRoute.Reconsider();
        }

        foreach (var target in _targets) target.Reconsider();
        _wayFinder.Restart();
    }

    private void UpdateTargets()
    {
        var budget = FieldCellsPerFrame / Math.Max(_chasedTargets, 1);
        _chasedTargets = 0;
        foreach (var target in _targets)
        {
            _chasers.Clear();
            foreach (var agent in _agents)
            {
                if (agent.Route == target && agent.Cell >= 0) _chasers.Add(agent.Cell);
            }

            if (_chasers.Count == 0) continue;

            _chasedTargets++;
            target.Update(budget, CollectionsMarshal.AsSpan(_chasers));
        }
    }
}
