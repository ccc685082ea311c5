/*
 * Builds the car wash yard with its bays, gates, people and money, then adds the camera and a
 * visitor who tours it. Working bays hand YardRound a callback that gets the car and the share of
 * its stay that is over, and set the tools and the car's look from that share alone. The same car
 * comes round again, so a share of 0 must bring back its dirt or damage. The remaining helpers
 * place things that stand still or move by themselves.
 */
using System.Numerics;
using Quenvar.Art;
using Quenvar.Art.CarWash;
using Quenvar.Engine;
using Quenvar.Places;

namespace Quenvar.Playthrough;

/// <summary>The yard of the car wash with nearly everything in it at work, seen as the game's camera sees it.</summary>
static class YardRoom
{
    const float ToCar = 90;

    /// <summary>Beyond the end of any car, from its middle.</summary>
    const float End = 2.4f;

    public static IEnumerable<float> Build(SceneRoot scene)
    {
        CarWashGround.Build();
        yield return 0.5f;
        Scenes.Create("Bays", build: yard =>
        {
            // Bays 0 and 1 of washing and repair are at work, while bay 2 of each is closed and
            // shows a price.
            for (int i = 0; i < 2; i++) AddWashing(yard, i);
            for (int i = 0; i < 2; i++) AddRepairing(yard, i);
            AddClosed(yard, CarWashPlan.Washing.Bays[2], "900");
            AddClosed(yard, CarWashPlan.Repair.Bays[2], "1800");
            for (int i = 0; i < 2; i++) AddSelfWashing(yard, i);
            AddRestStop(yard);
            foreach (var section in CarWashPlan.Sections)
            {
                AddGate(yard, section);
                CarWashGround.AddSign(yard, section);
            }
            AddCorner(yard);
            AddClub(yard);
        });
        yield return 0.8f;
        Scenes.Create("Camera", build: made => made.Add<CameraRig>());
        Scenes.Create("Visitor", build: made => Figure.On(made, Cast.MainCharacter)).Add<YardTour>();
        yield return 1;
    }

    static void AddWashing(SceneObject yard, int number)
    {
        float x = CarWashPlan.Washing.Bays[number];
        var bay = CarWashBays.At(yard, x);
        CarWashBays.AddWetFloor(bay);
        var gantry = CarWashBays.AddGantry(bay, number, isBetter: number == 1);
        gantry.Step.Marker("Top", new(0, 0.2f, 0)).AddPerson(Cast.Worker(number + 1).With(YardTools.Lance), -0.05f, -0.1f, ToCar, "isUsingCarwash");
        AddMoney(yard, new Vector3(x, 0, 0) + CarWashPlan.WashMoney, 9 - number * 4);
        YardRound.Add(yard, CarWashPlan.Washing, number, number, (car, share) =>
        {
            bool isOut = share is 0 or 1, foams = share < 0.5f;
            // The step goes out and back in one stay: a share of 0.25 gives 0.5, 0.5 gives 1 and
            // 0.75 gives 0.5 again.
            float way = foams ? share * 2 : 2 - share * 2;
            // Moved before the car is treated, because the edge of the foam or the clean part is
            // read from its new place. On the way out foam reaches from -2.4 to the step; on the
            // way back the clean part reaches from the step to 2.4.
            gantry.Step.LocalPosition = Vector3.Lerp(CarWashPlan.StepStart, CarWashPlan.StepEnd, way);
            gantry.Scrubber.Work(!isOut && foams, !isOut && !foams);
            if (share == 0) car.Soil();
            else if (foams) car.Foam(-End, gantry.Step.LocalPosition.Z);
            else car.Clean(gantry.Step.LocalPosition.Z, End);
        });
    }

    static void AddRepairing(SceneObject yard, int number)
    {
        float x = CarWashPlan.Repair.Bays[number];
        var bay = CarWashBays.At(yard, x);
        CarWashBays.AddRepairFloor(bay);
        CarWashBays.AddRepairTools(bay);
        var lift = CarLift.Build(bay);
        Garment[] tools = [YardTools.SprayGun.In(0xFF6FA5), YardTools.WheelGun.In(0xFFC233), YardTools.Mallet.In(0xF0505C)];
        // Shares three zones and tools between two bays: bay 0 gets 0 and 2, bay 1 gets 1.
        for (int i = number; i < 3; i += 2)
        {
            var zone = CarWashPlan.RepairZones[i];
            yard.AddPerson(Cast.Engineer(i + number).With(tools[i]), x + zone.X, zone.Z, ToCar, act: "Processing");
        }
        yard.Put(YardThings.Tyre, x - 1.6f, 0, 0.9f);
        AddMoney(yard, new Vector3(x, 0, 0) + CarWashPlan.RepairMoney, 6);
        YardRound.Add(yard, CarWashPlan.Repair, number, number + 2, (car, share) =>
        {
            // The lift is up once the share reaches 1/12 and starts down at 11/12. Painting runs
            // from 0.2 to 0.7, so it falls wholly within the time the lift is up; a share of 0.45
            // is half painted.
            float lifted = Numbers.Smooth(MathF.Min(share, 1 - share) * 12), painted = Numbers.InverseLerp(0.2f, 0.7f, share);
            lift.Platform.LocalPosition = Vector3.Lerp(CarLift.Low, CarLift.High, lifted);
            lift.Gun.LocalPosition = Vector3.Lerp(CarLift.GunStart, CarLift.GunEnd, painted);
            car.Object.Position = car.Object.Position with { Y = lifted * CarLift.High.Y };
            lift.Paint.Flow(painted is > 0 and < 1);
            // Between a share of 0 and the start of painting neither branch runs, and the car
            // keeps its damage. After that the clean stretch grows with the gun, and the dents
            // shrink with it.
            if (share == 0) car.Break();
            else if (painted > 0) car.Clean(-End, lift.Gun.LocalPosition.Z);
        });
    }

    static void AddSelfWashing(SceneObject yard, int number)
    {
        float x = CarWashPlan.SelfService.Bays[number];
        var bay = CarWashBays.At(yard, x);
        CarWashBays.AddSelfServiceFloor(bay);
        var cabin = SelfWashCabin.Build(bay, CarWashPlan.SelfService.Colour);
        AddMoney(yard, new Vector3(x, 0, 0) + CarWashPlan.SelfMoney, 4);
        // The second cabin is shown broken with an engineer at it, and returns before a round is
        // added, so no car drives in.
        if (number == 1)
        {
            cabin.Broken.Active = true;
            yard.AddPerson(Cast.Engineer(2), x + CarWashPlan.FixZone.X, CarWashPlan.FixZone.Z, ToCar, act: "Processing");
            return;
        }
        YardRound.Add(yard, CarWashPlan.SelfService, number, 5, (car, share) =>
        {
            bool isOut = share is 0 or 1, foams = share < 0.5f;
            cabin.Gantry.LocalPosition = Vector3.Lerp(SelfWashCabin.GantryStart, SelfWashCabin.GantryEnd, foams ? share * 2 : 2 - share * 2);
            // The scale stays 1 until a share of 14/15 and then shrinks: 0.96 gives 0.6. It is
            // held at 0.04 or more, so it does not reach 0.
            cabin.Door.LocalScale = new(1, 1, MathF.Max(0.04f, share == 0 ? 1 : MathF.Min(1, (1 - share) * 15)));
            cabin.Scrubber.Work(!isOut && foams, !isOut && !foams);
            cabin.Coin.IsWorking = !isOut;
            if (share == 0) car.Soil();
            else if (foams) car.Foam(-End, cabin.Gantry.LocalPosition.Z);
            else car.Clean(cabin.Gantry.LocalPosition.Z, End);
        });
    }

    static void AddRestStop(SceneObject yard)
    {
        CarWashBays.AddParkingFloors(yard);
        // ToList builds each stall once and keeps it; a bare Select would build them anew on every
        // pass. The lines below need at least three stalls.
        var stalls = CarWashPlan.Stalls.Select(place => ToiletStall.Build(yard.Marker("Stall", place), 0x5CB8F7)).ToList();
        YardThings.AddPaperMill(yard.Marker("Paper mill", CarWashPlan.PaperMill));
        stalls[0].Door.LocalEulerAngles = ToiletStall.Open;
        stalls[2].Tape.Active = stalls[2].NoPaper.Active = true;
        for (int i = 0; i < 2; i++)
        {
            var car = new YardCar(yard, i + 3);
            car.Object.Position = new(CarWashPlan.RestStop.Bays[i], 0, 0);
            car.Clean(-End, End);
            var place = CarWashPlan.WaitingLine[i];
            yard.AddPerson(Cast.Customer(i + 12), place.X, place.Z, 0);
        }
        AddMoney(yard, CarWashPlan.ToiletMoney, 7);
        var carrier = yard.AddPerson(Cast.Worker(4), 21.1f, -3.9f, 20, "IsCarrying");
        for (int i = 0; i < 3; i++) carrier.Hands.Put(YardThings.Roll, 0, i * 0.3f);
    }

    static void AddGate(SceneObject yard, YardSection section)
    {
        // A section without a gate gets nothing here, though its sign is still added by Build.
        if (section.Gate is not { } x) return;
        var gate = CarWashBays.AddGate(CarWashBays.At(yard, x, CarWashPlan.Barriers), section.Colour);
        // Sits on the boom because YardPorter takes the gate's x from its parent.
        gate.Boom.Add<YardPorter>(porter => porter.Gate = gate);
        yard.AddPerson(Cast.Cashier, x + CarWashPlan.GateZone.X, CarWashPlan.Barriers + CarWashPlan.GateZone.Z, 215);
        AddMoney(yard, new Vector3(x, 0, CarWashPlan.Barriers) + CarWashPlan.GateMoney, 5);
        // The rest stop has no YardRound to bring cars to its barrier, so one is placed in the
        // queue by hand.
        if (section != CarWashPlan.RestStop) return;
        var waiting = new YardCar(yard, 0);
        waiting.Object.Position = new(x, 0, CarWashPlan.Queues);
        waiting.Soil();
    }

    static void AddClosed(SceneObject yard, float x, string price)
    {
        CarWashBays.AddClosed(CarWashBays.At(yard, x));
        ZoneSign.Build(yard.Marker("Zone", new Vector3(x, 0, 0) + CarWashPlan.BuyZone), 2, 2, Icons.CarwashMoney, hasPrice: true).Price.Text = price;
    }

    static void AddCorner(SceneObject yard)
    {
        CarWashBays.AddUpgrades(yard);
        ZoneSign.Build(yard.Marker("Zone", CarWashPlan.HiringZone), 1.4f, 1.4f, Icons.Washerman);
        ZoneSign.Build(yard.Marker("Zone", CarWashPlan.ToolZone), 1.4f, 1.4f, Icons.Bolt);
        var key = yard.Put(YardGifts.Key, -1.2f, 0.25f, -8.2f, name: "Key");
        key.Add<Turning>(turning =>
        {
            turning.Speed = 90;
            turning.IsWorking = true;
        });
        yard.Put(YardGifts.Potion, CarWashPlan.Boosts[3].X, 0.1f, CarWashPlan.Boosts[3].Z, name: "Potion");
        YardGifts.AddDrone(yard.Marker("Drone", new(-13.4f, 2.6f, -6.8f)));
    }

    static void AddClub(SceneObject yard)
    {
        var club = CarWashBays.AddClub(yard);
        club.Shutter.LocalScale = new(1, 1, 0.08f);
        var roof = club.Party.Marker("Roof", new(0, ClubHouse.Roof + 0.05f, 0));
        // Five dancers stand 1.9 apart from -3.8 to 3.8, in two rows by turns at -1.2 and 0.6.
        for (int i = 0; i < 5; i++) roof.AddPerson(Cast.Customer(i + 40), i * 1.9f - 3.8f, i % 2 * 1.8f - 1.2f, act: "Dancing");
    }

    static void AddMoney(SceneObject yard, Vector3 place, int notes)
    {
        var pile = MoneyPile.Build(yard.Marker("Money", place));
        // Lays three notes for each one asked for, over nine slots and then a layer higher. For 5
        // that is 15: nine below and six on top.
        for (int i = 0; i < notes * 3; i++) pile.Slots[i % 9].Put(Money.Note, 0, i / 9 * Money.Step);
    }
}
