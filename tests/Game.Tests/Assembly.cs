// The engine has one world at a time.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
