namespace Grimhold.Tests;

public sealed class WaitTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();
    private readonly Diarist _owner = new SceneObject("owner").Add(new Diarist([]));

    public void Dispose() => _stage.Dispose();

    [Theory]
    [InlineData("true test", 0)]
    [InlineData("no time", 1)]
    [InlineData("frames", 3)]
    [InlineData("seconds", 60)]
    [InlineData("real seconds", 30)]
    public void A_wait_costs_the_same_frames_in_a_task_and_in_a_routine(string what, int frames)
    {
        Time.Scale = 0.5f;
        var (byTask, byRoutine) = (-1, -1);

        InTask().Forget();
        _owner.Run(InRoutine());
        _stage.Step(70);

        Assert.Equal((frames, frames), (byTask, byRoutine));

        Wait Make() => what switch
        {
            "true test" => Wait.Until(() => true),
            "no time" => Wait.Seconds(0),
            "frames" => Wait.Frames(3),
            "seconds" => Wait.Seconds(0.5),
            _ => Wait.RealSeconds(0.5),
        };

        async Task InTask()
        {
            await Make();
            byTask = Time.Frame;
        }

        IEnumerator<Wait> InRoutine()
        {
            yield return Make();
            byRoutine = Time.Frame;
        }
    }

    [Fact]
    public void Hiding_an_object_ends_its_routines_and_destroying_it_ends_its_tasks()
    {
        var (taskSteps, routineSteps) = (0, 0);
        var task = Count();
        _owner.Run(Outer());
        _stage.Step(2);

        _owner.Object.Restart();
        _stage.Step(2);
        _owner.Object.Destroy();
        _stage.Step(2);

        Assert.Equal((5, 3), (taskSteps, routineSteps));
        Assert.True(task.IsCanceled);

        async Task Count()
        {
            while (++taskSteps > 0) await Wait.NextFrame(_owner.LifeToken);
        }

        IEnumerator<Wait> Outer()
        {
            yield return Wait.For(Inner());
        }

        IEnumerator<Wait> Inner()
        {
            while (++routineSteps > 0) yield return Wait.NextFrame();
        }
    }

    [Fact]
    public void A_loop_of_yields_lets_frames_pass()
    {
        _stage.Await(Spin());

        Assert.Equal(5, Time.Frame);

        static async Task Spin()
        {
            while (Time.Frame < 5) await Task.Yield();
        }
    }

    [Fact]
    public void An_answer_from_another_thread_comes_back_to_the_main_one()
    {
        var answer = new TaskCompletionSource();
        var asking = Ask();
        var other = new Thread(answer.SetResult);
        other.Start();
        other.Join();

        Assert.False(asking.IsCompleted);
        Assert.Equal(Environment.CurrentManagedThreadId, _stage.Await(asking));

        async Task<int> Ask()
        {
            await answer.Task;
            return Environment.CurrentManagedThreadId;
        }
    }

    [Fact]
    public void A_test_that_throws_fails_its_own_task_only_and_a_forgotten_task_logs_that()
    {
        Wait.Until(() => Time.Frame > 0 ? throw new IOException("broken test") : false).AsTask().Forget();
        var neighbour = Wait.NextFrame().AsTask();
        _stage.ExpectError("broken test");

        _stage.Step();

        Assert.True(neighbour.IsCompletedSuccessfully);
    }

    [Fact]
    public void An_error_that_nobody_announced_fails_the_step()
    {
        Time.After(0, static () => Log.Error("out of the blue"));

        Assert.Contains("out of the blue", Assert.Throws<InvalidOperationException>(() => _stage.Step()).Message);
    }

    [Fact]
    public void A_routine_ends_with_the_token_of_its_wait()
    {
        using var cancellation = new CancellationTokenSource();
        var steps = 0;
        var routine = _owner.Run(Count());
        _stage.Step(2);

        cancellation.Cancel();
        _stage.Step();

        Assert.Equal((3, false), (steps, routine.IsRunning));

        IEnumerator<Wait> Count()
        {
            while (++steps < 1000) yield return Wait.NextFrame(cancellation.Token);
        }
    }
}
