namespace Quenvar.Tests;

/// <summary>What levels are built from, each piece alone with somebody who touches it.</summary>
public sealed class LevelPieceTests : IDisposable
{
    const CollectibleItem.Type Treasure = CollectibleItem.Type.CollectibleType1;

    static readonly Vector3[] ObstaclePlaces = [new(1, 0, 0), new(1, 0, 1), new(0, 2, 0)];

    readonly HeadlessWorld _world = new();
    SceneObject _walker = null!;

    public void Dispose() => _world.Dispose();

    [Theory]
    [InlineData(OperationType.Add, 3, 10, 13, "+3")]
    [InlineData(OperationType.Subtract, 3, 10, 7, "-3")]
    [InlineData(OperationType.Multiply, 2, 10, 10, "x2")]
    [InlineData(OperationType.Divide, 2, 10, 5, "/2")]
    [InlineData(OperationType.Add, 0.5f, 0, 0, "+0.5")]
    public void Gates_calculate_sums_but_only_the_gain_of_products(OperationType operation, float factor, float value, float result, string sign)
    {
        var item = new DoorItem(DoorType.Positive, operation, factor);
        Assert.Equal((result, sign), (item.CalculateMath(value), item.SignedFactor));
    }

    [Theory]
    [InlineData("Stranger", false)]
    [InlineData(Player.ObjectTag, true)]
    public void Only_the_player_takes_a_gate_and_shuts_its_neighbour_out(string tag, bool isTaken)
    {
        Door left = null!, right = null!;
        OpenWithWalker(() =>
        {
            left = AddTrigger<Door>(new(2, 0, 0));
            right = AddTrigger<Door>(new(5, 0, 0));
            left.neighbourDoors = [right];
        });
        _walker.Tag = tag;
        PutWalker(left.Position);
        Assert.Equal((isTaken, isTaken), (left.isTriggered, right.isTriggered));
    }

    [Fact]
    public void A_curtain_opens_for_who_is_near()
    {
        var door = OpenWithCurtain();
        PutWalker(new(4, 0, 0), 1);
        Assert.False(door.isOpen);
        PutWalker(new(3.9f, 0, 0), 1);
        Assert.Equal(0.23f, door.curtains[0].LocalScale.X, 0.001f);
    }

    [Fact]
    public void A_curtain_that_is_not_in_use_stays_closed()
    {
        var door = OpenWithCurtain();
        PutWalker(new(3, 0, 0), 1);
        door.SetInactive();
        _world.WaitUntil(() => !door.isOpen && door.curtains[0].LocalScale.X == 1, 1);
        door.SetActive();
        _world.WaitUntil(() => door.isOpen, 0.4f);
    }

    [Fact]
    public void An_obstacle_goes_round_its_places_while_it_turns()
    {
        var obstacle = OpenWithObstacle();
        _world.Run(0.5f);
        Assert.Equal(90, obstacle.model.LocalEulerAngles.Y, 6f);
        foreach (var place in (Vector3[])[Vector3.Zero, .. ObstaclePlaces, ObstaclePlaces[0]])
            _world.WaitUntil(() => Vector3.Distance(obstacle.model.LocalPosition, place) < 0.02f, 1.1f, $"the obstacle at {place}");
    }

    [Fact]
    public void An_obstacle_that_is_fixed_stands_still()
    {
        var obstacle = OpenWithObstacle();
        _world.Run(0.5f); // it is on its way
        obstacle.type = Obstacle.Type.Fixed;
        _world.Step(2);
        var rest = obstacle.model.LocalPosition;
        _world.AssertStays(() => obstacle.model.LocalPosition == rest, 1);
    }

    [Theory]
    [InlineData(1, 17, 10, 2)]
    [InlineData(1, 0, 1, 1)]
    [InlineData(1, 7, 0, 2)]
    [InlineData(5, 12, 10, 2)]
    [InlineData(5, 13, 10, 2)]
    public void A_score_leads_to_its_block(int min, float score, int block, float travel)
    {
        HighScorePlatform platform = null!;
        OpenWithWalker(() => platform = Scenes.Create("Platform", null, made => made.Add<HighScorePlatform>(it =>
        {
            it.minScore = min;
            foreach (int number in new[] { 1, 5, 10 })
                it.blocks.Add(Scenes.Create("Block", made, host =>
                {
                    host.LocalPosition = new(0, 0, number);
                    return host.Add<HighScoreBlock>(b =>
                    {
                        b.score = number;
                        b.leftBox = b.rightBox = Scenes.Create("Half", host, half => { half.Add<MeshView>(); });
                    });
                }));
        })));
        var (found, distance) = platform.CalculateDestinationExact(_walker, score);
        Assert.Equal((block, travel), (found ? found.score : 0, distance));
    }

    [Fact]
    public void Whoever_walks_over_things_collects_their_value()
    {
        var manager = OpenWithCollectibles();
        PutWalker(new(2, 0, 0));
        PutWalker(new(5, 0, 0));
        Assert.Empty(Scenes.FindAll<Collectible>());
        Assert.Equal(7, manager.GetCollectibleType1Amount());
        manager.AddAmount(50, CollectibleItem.Type.None);
        Assert.Equal(Treasure, manager.MaxCurrencyItem().type);
    }

    [Fact]
    public void What_was_collected_is_kept_in_the_save()
    {
        var manager = OpenWithCollectibles();
        manager.AddAmount(7, Treasure);
        manager.SaveData();
        manager.RemoveAmount(10, Treasure);
        Assert.Equal(0, manager.GetCollectibleType1Amount());
        manager.LoadData();
        Assert.Equal(7, manager.GetCollectibleType1Amount());
    }

    static T AddTrigger<T>(Vector3 place, Action<T>? setFields = null) where T : Component, new() => Scenes.Create("Trigger", null, made =>
    {
        made.LocalPosition = place;
        made.Add<SphereCollider>(it => it.IsTrigger = true);
        return made.Add<T>(it => setFields?.Invoke(it));
    });

    CurtainDoor OpenWithCurtain()
    {
        CurtainDoor door = null!;
        OpenWithWalker(() => door = Scenes.Create("Door", null, made => made.Add<CurtainDoor>(it =>
        {
            it.player = _walker.Find<PlayerMovement>()!;
            it.sphereCollider = made.Add<SphereCollider>(sphere => sphere.Radius = 4);
            it.curtains = [Scenes.Create("Half", made)];
        })));
        return door;
    }

    Obstacle OpenWithObstacle()
    {
        Obstacle obstacle = null!;
        OpenWithWalker(() => obstacle = Scenes.Create("Obstacle", null, made => made.Add<Obstacle>(it =>
        {
            it.type = Obstacle.Type.Both;
            it.model = Scenes.Create("Model", made);
            it.model.LocalPosition = new(3, 0, 0);
            it.moving.waypoints = [.. ObstaclePlaces];
            it.rotating.angles = Rotating.Angles.Y;
        })));
        return obstacle;
    }

    /// <summary>Two things to collect, one worth 3 and one worth 4.</summary>
    CollectibleManager OpenWithCollectibles()
    {
        CollectibleManager manager = null!;
        OpenWithWalker(() =>
        {
            manager = Scenes.Create("Collectibles", null, made => made.Add<CollectibleManager>());
            for (int i = 0; i < 2; i++)
                AddTrigger<Collectible>(new(2 + i * 3, 0, 0), it =>
                {
                    it.type = Treasure;
                    it.valueOfCollectible = 3 + i;
                });
        });
        return manager;
    }

    void OpenWithWalker(Action build)
    {
        _world.Load(_ =>
        {
            Scenes.Create("GameManager", build: made => made.Add<GameManager>(it => it.playerMovement = Scenes.Create("Walker", null, walker =>
            {
                walker.Tag = Player.ObjectTag;
                walker.Add<PhysicsBody>();
                walker.Add<SphereCollider>();
                return walker.Add<PlayerMovement>(movement => movement.Enabled = false);
            })));
            return [1];
        });
        _walker = GameManager.Instance.playerMovement.Object;
        build();
        _world.Step(2);
    }

    void PutWalker(Vector3 place, float seconds = 0.1f)
    {
        _walker.Position = place;
        _world.Run(seconds);
    }
}
