/*
 * Checks when DataManager starts a save, which requests it merges, and when the changed markers of
 * a container are cleared. The constructor loads a game and then swaps the data handler for
 * SlowCloud, which records each save and leaves it running until the test calls Finish or Fail.
 * StartSave makes a request and steps one frame, since a save begins no earlier than the next
 * frame. Prompt stands in for the question put to the player in a conflict.
 */
namespace Grimhold.Tests;

public sealed class SaveQueueTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();
    private readonly SlowCloud _cloud = new();
    private readonly Prompt _prompt = new();
    private readonly DataManager _data;
    private readonly GenericDataContainer _values;

    public SaveQueueTests()
    {
        _data = _stage.LoadSavedGame(container => container.Bind<IDataConflictPrompt>().FromInstance(_prompt));
        _values = _data.Get<GenericDataContainer>();
        // These frames let saves left over from loading go to the handler in use so far, so that
        // the list in _cloud starts empty.
        _stage.Step(3);
        Project.Container.Resolve<CloudSaveManager>().DataHandler = _cloud;
    }

    public void Dispose() => _stage.Dispose();

    [Theory]
    [InlineData(true, false, true)]
    [InlineData(false, false, true)]
    [InlineData(false, true, false)]
    public void The_cloud_marker_stays_until_the_cloud_has_the_change(bool localOnly, bool cloudTookIt, bool staysDirty)
    {
        _values.SetBoolValue("a", true);
        StartSave(localOnly);
        _cloud.Finish(cloudTookIt);

        // The local marker is cleared in all three cases, even when the answer is false. The cloud
        // marker goes only when a full save is answered with true.
        Assert.False(_values.IsLocalMarkedDirty);
        Assert.Equal(staysDirty, _values.IsCloudMarkedDirty);
    }

    [Fact]
    public void A_change_in_the_very_second_of_a_save_is_left_for_the_next()
    {
        _values.SetBoolValue("a", true);
        StartSave();
        // The clock has not moved on a second since the save began, so "b" must not be taken for
        // part of it. Clearing the markers on Finish would lose this change.
        _values.SetBoolValue("b", true);
        _cloud.Finish();

        Assert.True(_values.IsLocalMarkedDirty);
        Assert.True(_values.IsCloudMarkedDirty);
    }

    [Fact]
    public void The_first_request_of_a_frame_stands_for_all()
    {
        _data.SaveNextFrame(localOnly: true);
        // The second request asks for a full save but ends at once and adds nothing: the save that
        // follows is still the local one.
        Assert.True(_data.SaveNextFrameAsync().IsCompleted);
        _stage.Step(3);

        Assert.True(Assert.Single(_cloud.Saves).LocalOnly);
    }

    [Fact]
    public void One_save_runs_one_waits_and_a_third_ends_with_them()
    {
        Task[] requests = [StartSave(), StartSave(), StartSave()];
        Assert.Single(_cloud.Saves);

        _cloud.Finish();
        _stage.Step(2);
        // The first save is over and the second is running. The third request shares the second
        // save, so its task must not end earlier, and the cloud sees two saves in all.
        Assert.False(requests[2].IsCompleted);

        _cloud.Finish();
        _stage.Await(Task.WhenAll(requests));
        Assert.Equal(2, _cloud.Saves.Count);
    }

    [Fact]
    public void A_save_that_waits_is_dropped_with_its_manager()
    {
        _values.SetBoolValue("a", true);
        Task[] requests = [StartSave(), StartSave()];
        // The first save is with the cloud and the second still waits. Finish lets both tasks end,
        // but the waiting one never reaches the cloud.
        _data.Dispose();
        _cloud.Finish();
        _stage.Await(Task.WhenAll(requests));
        // Losing the focus must not bring a save from a manager that has been disposed.
        App.SetFocus(false);

        Assert.Single(_cloud.Saves);
        Assert.True(_values.IsLocalMarkedDirty);
        Assert.Null(DataManager.Instance);
    }

    [Fact]
    public void The_timer_runs_in_a_pause_and_outlives_being_merged_into_local_saves()
    {
        _cloud.AnswersAtOnce = true;
        Time.Scale = 0;
        // At 60 frames a second this is 16 seconds, one more than the timer's 15. The timer thus
        // runs out once while a local request is made in each frame, and its full save is
        // swallowed.
        for (var frame = 0; frame < 16 * 60; frame++)
        {
            _data.SaveNextFrame(localOnly: true);
            _stage.Step();
        }

        _stage.Step(3);
        _cloud.Saves.Clear();

        // About one second of the next period has already passed, which leaves about 14. A timer
        // that had stopped for good, or stood still at a time scale of 0, would reach the limit
        // instead.
        Assert.InRange(_stage.RunUntil(() => _cloud.Saves.Count > 0, limit: 20), 13, 15);
        Assert.False(_cloud.Saves[0].LocalOnly);
    }

    [Fact]
    public void A_full_save_puts_the_timer_back()
    {
        _cloud.AnswersAtOnce = true;
        _stage.Run(10);
        StartSave();

        // The first save is the one just started and the second is the timer's. Without the reset
        // it would come after about 5 seconds, not 15.
        Assert.InRange(_stage.RunUntil(() => _cloud.Saves.Count == 2, limit: 20), 14.9, 15.1);
    }

    [Fact]
    public void A_reward_and_a_new_scene_each_bring_a_save()
    {
        _cloud.AnswersAtOnce = true;
        // The list of rewards is empty, and the save comes all the same.
        Project.Container.Resolve<RewardManager>().SaveRewards([], default);
        _stage.Step(2);
        Assert.Single(_cloud.Saves);

        Scenes.Register("Other", _ => { });
        _stage.Await(Scenes.Load("Other"));
        _stage.Step(2);
        Assert.Equal(2, _cloud.Saves.Count);
    }

    [Fact]
    public void Only_a_conflict_asks_the_player_and_keeping_his_save_forces_it_through()
    {
        ((NakamaLoginHandler)Project.Container.Resolve<CloudSaveManager>().LoginHandler).SetLoginType(LoginType.Email);
        _stage.ExpectError("[DataSave] Saving received an exception!");

        StartSave();
        _cloud.Fail(new IOException("The disk is full."));
        // An ordinary failure is only logged. The player is not asked until the exception is a
        // RemoteDataConflictException.
        Assert.Null(_prompt.Levels);

        StartSave();
        _cloud.Fail(new RemoteDataConflictException());
        // The 40 comes from ReadFromCloud below, and the 1 is the level of the game just loaded.
        Assert.Equal((40, 1), _prompt.Levels);

        // The answer must start the forced save without another frame, because Finish on the next
        // line needs a save in the queue.
        _prompt.Choice.SetResult(ConflictResolutionType.Local);
        _cloud.Finish();
        Assert.Equal(ConflictResolutionType.Exception, _cloud.Saves[1].Resolution);
        Assert.Equal((ConflictResolutionType.Local, true, false), _cloud.Saves[2]);
        Assert.True(_prompt.IsClosed);
    }

    [Fact]
    public void A_container_that_throws_holds_up_neither_the_load_nor_the_others()
    {
        _stage.ExpectError("out of order");
        _cloud.AnswersAtOnce = true;
        var cloudSaves = Project.Container.Resolve<CloudSaveManager>();
        var progress = new ProgressData();
        // The faulty container comes first, so an exception that got through would keep progress
        // from being loaded or saved.
        using var data = new DataManager([new Faulty(), progress], cloudSaves, Project.Container.Resolve<SignalBus>());

        data.OnInitFinishedFor(cloudSaves);
        _stage.Step(3);

        Assert.True(data.InitFinished);
        Assert.Equal(1, progress.StoryLevel);
        Assert.False(progress.IsLocalMarkedDirty);
    }

    private Task StartSave(bool localOnly = false)
    {
        var save = _data.SaveNextFrameAsync(localOnly);
        _stage.Step();
        return save;
    }

    private sealed class Faulty : DataContainer
    {
        public override void OnLoaded() => throw new InvalidOperationException("out of order");

        public override void OnBeforeSave() => throw new InvalidOperationException("out of order");
    }

    private sealed class SlowCloud : ICloudDataHandler
    {
        /// <summary>
        /// Answers go out in the order in which the saves came in. Dequeue throws on an empty
        /// queue, so Finish and Fail need a save that has started and is unanswered.
        /// </summary>
        private readonly Queue<TaskCompletionSource<bool>> _running = new();

        public List<(ConflictResolutionType Resolution, bool Forced, bool LocalOnly)> Saves { get; } = [];

        public bool AnswersAtOnce { get; set; }

        public void Finish(bool cloudTookIt = true) => _running.Dequeue().SetResult(cloudTookIt);

        public void Fail(Exception error) => _running.Dequeue().SetException(error);

        public Task PopulateAsync(IReadOnlyList<DataContainer> all, ConflictResolutionType type, bool forceSync) =>
            Task.CompletedTask;

        public Task<bool> SaveAsync(
            IReadOnlyList<DataContainer> all, ConflictResolutionType type, bool forceSync, bool localOnly)
        {
            Saves.Add((type, forceSync, localOnly));
            // Such a save is recorded but not queued, so it must not be finished by hand.
            if (AnswersAtOnce) return Task.FromResult(true);

            var answer = new TaskCompletionSource<bool>();
            _running.Enqueue(answer);
            return answer.Task;
        }

        /// <summary>
        /// Whatever type is asked for is read from the same document, which gives the remote side
        /// its level of 40.
        /// </summary>
        public Task<T?> ReadFromCloud<T>() where T : DataContainer =>
            Task.FromResult<T?>(Json.Read<T>("""{"level":40}"""));

        public void DeleteLocalData() { }
    }

    private sealed class Prompt : IDataConflictPrompt
    {
        public TaskCompletionSource<ConflictResolutionType> Choice { get; } = new();

        public (int Remote, int Current)? Levels { get; private set; }

        public bool IsClosed { get; private set; }

        public Task<ConflictResolutionType> Ask(MetaDataSummary remoteProfile, MetaDataSummary currentProfile)
        {
            Levels = (remoteProfile.Level, currentProfile.Level);
            return Choice.Task;
        }

        public void Close() => IsClosed = true;
    }
}
